namespace Tilewind.Match3.Render;

/// <summary>Moves the panels around the board out of view and back in.</summary>
public interface ILevelRevealer
{
    void AddObserver(ILevelRevealObserver observer);

    void HideInstant();

    /// <param name="onDone">Called when the first panel is out.</param>
    void Hide(Action? onDone);

    /// <param name="onDone">Called when the first panel is in.</param>
    void Reveal(Action? onDone);

    void HideBottomPanel();

    void RevealBottomPanel();
}
