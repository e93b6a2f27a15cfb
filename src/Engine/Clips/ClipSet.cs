namespace Engine.Clips;

/// <summary>The clips of a rig or a template by name, bound to the numbers of its parts.</summary>
public sealed class ClipSet
{
    /// <summary>The whole figure, which all parts hang on. It is always part 0.</summary>
    public const string Root = "root";

    /// <summary>The target name that selects every part but the root.</summary>
    public const string AllParts = "*";

    public static readonly ClipSet Empty = new([], []);

    private readonly Dictionary<string, List<BoundClip>> _clips = new(StringComparer.OrdinalIgnoreCase);
    private readonly string[] _parts;

    public ClipSet(IEnumerable<string> parts, IEnumerable<Clip> clips)
    {
        _parts = [Root, .. parts];
        foreach (Clip clip in clips)
            Add(clip);
    }

    public IReadOnlyList<string> Parts => _parts;

    public IEnumerable<Clip> Authored =>
        _clips.Values.SelectMany(found => found).Select(bound => bound.Clip).Where(clip => !clip.IsStock);

    public bool IsAuthored(string name) => _clips.TryGetValue(name, out List<BoundClip>? found) && !found[0].Clip.IsStock;

    /// <summary>The clip of that name whose conditions hold, else a stock clip, else null.</summary>
    internal BoundClip? Find(string name, IReadOnlyDictionary<string, float>? values = null)
    {
        if (_clips.TryGetValue(name, out List<BoundClip>? found))
            return found.Find(bound => bound.Answers(values)) ?? found[^1];

        return StockClips.Find(name) is { } stock ? Add(stock) : null;
    }

    private BoundClip Add(Clip clip)
    {
        var tracks = new List<(int Part, ClipTrack Track)>();
        foreach (ClipTrack track in clip.Tracks)
        {
            if (track.Part == AllParts)
                tracks.AddRange(Enumerable.Range(1, _parts.Length - 1).Select(part => (part, track)));
            else if (Array.IndexOf(_parts, track.Part) is >= 0 and int part)
                tracks.Add((part, track));
            else
                throw new ArgumentException($"Clip '{clip.Name}' moves a part '{track.Part}' that isn't there");
        }

        var bound = new BoundClip(clip, [.. tracks]);
        if (!_clips.TryGetValue(clip.Name, out List<BoundClip>? same))
            _clips[clip.Name] = same = [];

        // Those with conditions are asked first.
        same.Insert(clip.When is null ? same.Count : 0, bound);
        return bound;
    }
}
