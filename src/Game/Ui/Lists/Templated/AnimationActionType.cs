namespace Tilewind.Ui.Lists.Templated;

/// <summary>The steps that <see cref="ScrolListItemAnimationManager"/> queues on a row.</summary>
public enum AnimationActionType
{
    /// <summary>Flies out to the side.</summary>
    Remove = 0,
    Delay = 1,
    MoveWithBump = 2,
    MoveSmooth = 3,

    /// <summary>Flies in from the side.</summary>
    Appear = 4,
    ScaleUp = 5,
    ScaleToNormal = 6,
}
