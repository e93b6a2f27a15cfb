namespace Tilewind.DevTools.LevelTools.Records;

/// <param name="UsedKindsTypes">The level's colours, one bit each.</param>
public record struct LevelGoalConfigDto(int UsedKindsTypes);
