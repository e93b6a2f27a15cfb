namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>A lesson on the board. A row of the tutorial table names it as its "prefab".</summary>
public sealed record Lesson(
    string Name,
    IReadOnlyList<SubStepSetup> SubSteps,
    string? RequiredBooster = null,
    StartCondition StartCondition = StartCondition.LevelStart);
