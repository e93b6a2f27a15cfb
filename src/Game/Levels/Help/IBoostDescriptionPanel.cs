namespace Tilewind.Levels.Help;

/// <summary>Explains the selected booster while the player picks a cell.</summary>
public interface IBoostDescriptionPanel
{
    void Show(string boosterUid);

    void Hide();
}
