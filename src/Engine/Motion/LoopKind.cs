namespace Engine.Motion;

public enum LoopKind
{
    /// <summary>Each loop begins at the start value.</summary>
    Restart,

    BackAndForth,

    /// <summary>Each loop begins where the last one ended.</summary>
    GoOn,
}
