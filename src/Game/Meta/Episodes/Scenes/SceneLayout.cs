using FBConfig;

namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>How a scene is put together, as written in <c>content/settings/scenes</c>.</summary>
/// <remarks>Points are x and y on a sheet of 1080 by 1920, counted from its upper left corner.</remarks>
public sealed record SceneLayout
{
    /// <summary>The atlas that holds all pictures of the scene.</summary>
    public required string Atlas { get; init; }

    /// <summary>The picture that dims the worn scene.</summary>
    public required string Gloom { get; init; }

    /// <summary>Where the penguin stands.</summary>
    public required float[] Guide { get; init; }

    /// <summary>Where the tortoise stands.</summary>
    public required float[] Mate { get; init; }

    /// <summary>The names of the tasks in the order of their numbers, as in the rows of <see cref="SceneTaskConfig"/>.</summary>
    public required IReadOnlyList<string> Tasks { get; init; }

    /// <summary>From back to front.</summary>
    public required IReadOnlyList<Layer> Layers { get; init; }

    public static string SettingsNameOf(string sceneUid) => $"scenes/{sceneUid}";

    /// <summary>A lasting picture, or the part that a task restores.</summary>
    public sealed record Layer
    {
        public string? Picture { get; init; }

        public string? Task { get; init; }

        /// <summary>Null for a part that is only added.</summary>
        public string? Worn { get; init; }

        public string? Restored { get; init; }

        /// <summary>Where the tip of the task's pin stands.</summary>
        public float[]? Pin { get; init; }
    }
}
