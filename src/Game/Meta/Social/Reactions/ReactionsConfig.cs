namespace Tilewind.Meta.Social.Reactions;

/// <summary>The reactions that a message can get.</summary>
public static class ReactionsConfig
{
    /// <summary>In the order in which they are offered.</summary>
    public static IReadOnlyList<ReactionConfig> Reactions { get; } =
        [new("heart"), new("like"), new("laugh"), new("wow"), new("sad"), new("star")];

    public static IReadOnlyDictionary<string, ReactionConfig> ReactionsDictionary { get; } =
        Reactions.ToDictionary(static reaction => reaction.ReactionUid);

    /// <param name="ReactionUid">The id that the server knows.</param>
    public sealed record ReactionConfig(string ReactionUid)
    {
        /// <summary>The name of the reaction's picture.</summary>
        public string ReactionIcon => "reaction-" + ReactionUid;
    }
}
