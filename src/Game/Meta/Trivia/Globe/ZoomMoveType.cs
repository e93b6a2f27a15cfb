namespace Tilewind.Meta.Trivia.Globe;

/// <summary>Selects how quickly the globe's camera follows its zoom target.</summary>
public enum ZoomMoveType
{
    None = 0,
    Zooming = 1,
    RestoringZoom = 2,
    ZoomingIn = 3,
}
