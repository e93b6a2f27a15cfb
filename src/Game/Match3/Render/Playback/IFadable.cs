namespace Tilewind.Match3.Render.Playback;

public interface IFadable
{
    /// <summary>Fades in while falling from one row to another.</summary>
    void ActivateFadeIn(float startY, float endY);
}
