namespace Tilewind.Match3.Render;

/// <summary>Lets the player skip what plays after a won level.</summary>
public interface ILevelSkipper
{
    void TriggerTap();

    void ShowSkipText();

    void ForbidToSkip();
}
