namespace Engine.Loop;

/// <summary>The places in a frame where routines resume.</summary>
internal enum RoutinePhase
{
    Frame,
    FixedStep,
    EndOfFrame,
}
