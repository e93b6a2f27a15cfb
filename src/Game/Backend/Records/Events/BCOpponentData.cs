/*
 * Carries no JSON name attributes, so the property names themselves tie the values to the JSON and
 * a rename breaks the match.
 */
namespace Tilewind.Backend.Records.Events;

/// <summary>Another racer.</summary>
public sealed class BCOpponentData
{
    public string? uid { get; set; }

    public int score { get; set; }

    /// <summary>When the score was reached.</summary>
    public double scoreTimestamp { get; set; }

    public string? avatarUrl { get; set; }

    public string? name { get; set; }

    public string? country { get; set; }
}
