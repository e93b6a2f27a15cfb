namespace Tilewind.App.Performance;

/// <summary>How long something took to load, and how much memory.</summary>
public sealed class LoadingTimeRecord
{
    public string recorderType { get; set; } = "";

    public long time { get; set; }

    public float startLoadingTime { get; set; }

    public float endLoadingTime { get; set; }

    public bool isTimeSinceStartup { get; set; }

    public string prevScreen { get; set; } = "";

    public long memoryAtStart { get; set; }

    public long memoryAtEnd { get; set; }
}
