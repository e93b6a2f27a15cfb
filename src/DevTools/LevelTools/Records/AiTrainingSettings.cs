namespace Tilewind.DevTools.LevelTools.Records;

/// <summary>The range of weights that a training tries, and the runs for each.</summary>
public static class AiTrainingSettings
{
    public const string AiStateAssetName = "OptimalAiState";
    public const int RunsPerStep = 10;
    public const float StartingPoint = 0;
    public const float EndPoint = 1;
    public const float StepLength = 0.05f;
}
