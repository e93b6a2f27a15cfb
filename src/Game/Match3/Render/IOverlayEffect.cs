namespace Tilewind.Match3.Render;

/// <summary>A title over the whole board.</summary>
public interface IOverlayEffect
{
    event Action AnimationCompleted;

    void SetTitle(string textId);

    /// <summary>Plays the end of the title.</summary>
    void TriggerHide();

    void StopAndClear();
}
