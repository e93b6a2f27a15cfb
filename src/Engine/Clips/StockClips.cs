using System.Collections.Concurrent;

namespace Engine.Clips;

/// <summary>Supplies a fallback clip for a name that no rig defines, chosen by the first known word in the name.</summary>
public static class StockClips
{
    /// <summary>
    /// The order matters, since words match anywhere in a name: "idle_left" contains "left" and
    /// gets Fly before the "idle" rule is reached. The None rule gives a short clip that leaves the
    /// pose as it is.
    /// </summary>
    private static readonly (string[] Words, StockMotion[] Motions, float Seconds, bool Loops)[] s_rules =
    [
        (["flying", "fly", "rowing", "flight", "falling", "left", "right", "board"], [StockMotion.Fly], 0.8f, true),
        (["hidden", "hide", "closed", "layer"], [StockMotion.None], 0.1f, false),
        (["destroy", "break", "end", "exit", "burst", "collect", "lost", "outofbees", "explo", "brake", "lose"],
            [StockMotion.Burst], 0.5f, false),
        (["idle", "loop", "sleep", "rain"], [StockMotion.Breathe], 1.6f, true),
        (["appear", "popin", "popout", "spawn", "intro", "show", "open", "reveal", "landing", "get_", "light", "visible",
            "formation", "settle"], [StockMotion.Pop], 0.45f, false),
        (["tap", "infoscreen", "preview", "celebration", "win", "victory", "fart"],
            [StockMotion.Hop, StockMotion.Squash], 0.6f, false),
        (["match", "hit", "shak", "action", "attack", "blink", "feedback", "release", "hint", "angry", "shock", "swap", "combo",
            "complete", "highlight", "shine"], [StockMotion.Squash, StockMotion.Wobble], 0.5f, false),
    ];

    // Clips are immutable, so one instance for each name is shared.
    private static readonly ConcurrentDictionary<string, Clip?> s_made = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// A null result is cached too, so an unmatched name is searched once. Under concurrent calls
    /// Make may run twice, but all callers get the one stored clip.
    /// </summary>
    public static Clip? Find(string name) => s_made.GetOrAdd(name, Make);

    private static Clip? Make(string name)
    {
        foreach ((string[] words, StockMotion[] motions, float seconds, bool loops) in s_rules)
        {
            if (!words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)))
                continue;

            // Tracks aim at the figure as a whole, so they need no knowledge of its parts. Two
            // motions become two tracks over the same time.
            ClipTrack[] tracks = [.. motions.Select(motion => new ClipTrack(ClipSet.Root, Motion: motion))];
            return new Clip(name, seconds, loops, tracks) { IsStock = true };
        }

        return null;
    }
}
