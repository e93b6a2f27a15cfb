using FBConfig;
using Tilewind.Services.Haptics;

namespace Tilewind.Meta.Episodes;

/// <summary>What the episode screen shows. The controller fills it; the view and the scene read it.</summary>
public sealed class EpisodeScreenViewModel
{
    public string SceneUid { get; set; } = "";

    /// <summary>All tasks of the scene. Each belongs to the build button with the same index.</summary>
    public IReadOnlyList<SceneTaskConfig> SceneTaskConfigs { get; set; } = [];

    public IReadOnlyList<string> CompletedTasks { get; set; } = [];

    /// <summary>The uids of the tasks that are ready.</summary>
    public IReadOnlyList<string> PhaseTasks { get; set; } = [];

    public int AvailableStars { get; set; }

    /// <summary>Seconds of idling before the guides speak by themselves.</summary>
    public float SpeechBubblesAutoShowInterval { get; set; }

    /// <summary>Seconds from one guide's line to the other's.</summary>
    public float DelayBetweenSpeechBubbles { get; set; }

    public IVibrationsWrapper? Vibrations { get; set; }

    /// <summary>Whether a tutorial speaks, which the guides do not interrupt by themselves.</summary>
    public Func<bool> IsTutorialSpeaking { get; set; } = static () => false;

    /// <summary>Returns the position of a task in <see cref="SceneTaskConfigs"/>, or -1.</summary>
    public int IndexOf(string taskUid) => SceneTaskConfigs.Select(static task => task.Uid).ToList().IndexOf(taskUid);
}
