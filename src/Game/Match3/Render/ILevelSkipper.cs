namespace Tilewind.Match3.Render;

/// <summary>Lets the player skip what plays after a won level.</summary>
public interface ILevelSkipper
{
    void ShowSkipText();

    void ForbidToSkip();
}
