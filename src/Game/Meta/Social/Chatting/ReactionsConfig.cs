namespace Tilewind.Meta.Social.Chatting;

/// <summary>The reactions that a message can get.</summary>
public static class ReactionsConfig
{
    /// <summary>The ids that the server knows, in the order in which they are offered.</summary>
    public static IReadOnlyList<string> Reactions { get; } = ["heart", "like", "laugh", "wow", "sad", "star"];

    public static string PictureOf(string reactionUid) => "reaction-" + reactionUid;
}
