namespace Tilewind.Match3.Render.Playback;

public interface IPositionUpdatable
{
    /// <summary>Called after every change of the position.</summary>
    void UpdatePositionDependentProperties();
}
