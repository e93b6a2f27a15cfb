namespace Tilewind.Match3.Render;

/// <summary>Is told when the panels around the board begin to come in.</summary>
public interface ILevelRevealObserver
{
    void OnLevelRevealStart();
}
