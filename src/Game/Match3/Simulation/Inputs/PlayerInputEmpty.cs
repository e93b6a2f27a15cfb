namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>Goes on where the simulation before it stopped.</summary>
public sealed class PlayerInputEmpty : EmptyPlayerInputBase
{
    public override PlayerInputType Type => PlayerInputType.Empty;
}
