namespace Tilewind.Ui.Rotation;

/// <summary>A tutorial player that may want the empty sides of a landscape screen covered.</summary>
public interface ISideOverlaySource
{
    bool ShouldBeHiddenBySideOverlay { get; }
}
