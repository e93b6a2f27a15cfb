namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>Settles the first board of a level.</summary>
public sealed class PlayerInputNone : EmptyPlayerInputBase
{
    public override PlayerInputType Type => PlayerInputType.None;
}
