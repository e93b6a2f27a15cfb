namespace Tilewind.Match3.Render;

/// <summary>Notified when the panels around the board begin to move in.</summary>
public interface ILevelRevealObserver
{
    void OnLevelRevealStart();
}
