namespace Tilewind.Levels.Help;

/// <summary>Explains the booster that waits for a cell.</summary>
public interface IBoostDescriptionPanel
{
    void Show(string boosterUid);

    void Hide();
}
