namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>The side to which a passenger jumps.</summary>
public enum PrarachuteJumpType
{
    LeftSide = 0,
    RightSide = 1,
}
