namespace Tilewind.Match3.Simulation.Inputs;

/// <summary>An input that resumes the previous simulation where it stopped.</summary>
public sealed class PlayerInputEmpty : EmptyPlayerInputBase
{
    public override PlayerInputType Type => PlayerInputType.Empty;
}
