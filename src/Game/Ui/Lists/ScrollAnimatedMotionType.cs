namespace Tilewind.Ui.Lists;

/// <summary>The steps that <see cref="LoopScrollAnimaionController"/> queues on a row.</summary>
public enum ScrollAnimatedMotionType
{
    /// <summary>Flies out to the side.</summary>
    Remove = 0,
    MoveWithBump = 1,
    MoveSmooth = 2,

    /// <summary>Flies in from the side.</summary>
    Appear = 3,
    ScaleUp = 4,
    ScaleToNormal = 5,
    MoveFarWithBump = 6,
    MoveFarSmooth = 7,
}
