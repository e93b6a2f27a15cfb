/*
 * Turns the JSON of one figure into a checked Rig. Read parses the text and hands the root to
 * ReadRig, which reads parts first, then skins and clips, because the part names gathered on the
 * way are what the later steps check against. The small helpers at the end decide what a missing
 * member means, and the callers add the defaults. Broken rules are reported through Wrong, while
 * errors of the JSON library are turned into the same RigFormatException in Read.
 */
using System.Numerics;
using System.Text.Json;
using Engine.Motion;
using Engine.Values;

namespace Engine.Clips;

/// <summary>Reads figures and clips from their JSON files.</summary>
public sealed class RigReader
{
    private static readonly JsonDocumentOptions s_lenient = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
    };

    /// <summary>
    /// Kept only to name the file in error messages; a new reader is made for each call of Read.
    /// </summary>
    private readonly string _file;

    private RigReader(string file)
    {
        _file = file;
    }

    /// <summary>
    /// The result must not hold on to JSON elements, since the document is disposed on return.
    /// ReadRig therefore copies lazy sequences into lists and arrays before it returns.
    /// </summary>
    public static Rig Read(ReadOnlyMemory<byte> json, string file)
    {
        var reader = new RigReader(file);
        try
        {
            using JsonDocument document = JsonDocument.Parse(json, s_lenient);
            return reader.ReadRig(document.RootElement);
        }
        catch (JsonException failure)
        {
            throw new RigFormatException(file, $"line {failure.LineNumber + 1}", "not JSON");
        }
        catch (Exception failure) when (failure is InvalidOperationException or FormatException)
        {
            // JsonElement throws these when a value has the wrong kind or format, such as text
            // where GetSingle needs a number. The place is unknown here, so only the library's
            // message is passed on. A RigFormatException from Wrong matches neither catch and
            // leaves unchanged.
            throw new RigFormatException(file, "a value", failure.Message);
        }
    }

    private Rig ReadRig(JsonElement root)
    {
        // Starts with the figure itself, so a part may hang on it by name but can't take that
        // name. ReadPart adds the rest, and the comparison is case-sensitive.
        var names = new HashSet<string> { ClipSet.Root };
        // The collection expression runs the query at once, which fills names before the skins and
        // clips are read. Left lazy, their checks would miss the parts.
        List<RigPart> parts = [.. Items(root, "parts").Select((part, i) => ReadPart(part, $"part {i + 1}", names))];
        List<RigSkin> skins = [.. Members(root, "skins").Select(skin => ReadSkin(skin, names))];
        List<Clip> clips = [.. Members(root, "clips").SelectMany(clip => ReadClips(clip, names))];
        string name = Text(root, "rig") ?? throw Wrong("rig", "needs a name");
        return new Rig(name, ReadPoint(root, "size", "size") ?? Vector2.One, parts, skins, clips);
    }

    private RigPart ReadPart(JsonElement json, string place, HashSet<string> names)
    {
        string name = Text(json, "name") ?? throw Wrong(place, "needs a name");
        string? parent = Text(json, "of");
        // Checked before the part's own name is added, so a part can't hang on itself or on a
        // later one. Parents thus precede their children, which lets SkeletonView place all parts
        // in a single pass.
        if (parent is not null && !names.Contains(parent))
            throw Wrong($"part '{name}'", $"hangs on '{parent}', which does not come before it");

        if (!names.Add(name))
            throw Wrong($"part '{name}'", "is there twice");

        // Without a picture the part gets an empty name, for which SetSkin sets no sprite; other
        // parts can still hang on it.
        return new RigPart(name, Text(json, "picture") ?? "")
        {
            Of = parent,
            Pivot = ReadPoint(json, "pivot", $"part '{name}'"),
            At = ReadPoint(json, "at", $"part '{name}'") ?? default,
            Scale = Number(json, "scale") ?? 1,
            Angle = Number(json, "angle") ?? 0,
            Flipped = Flag(json, "flipped"),
            Hidden = Flag(json, "hidden"),
        };
    }

    /// <summary>A part of a skin is a picture, a colour "#1aa6ad", or both divided by a space.</summary>
    private RigSkin ReadSkin(JsonProperty json, HashSet<string> names)
    {
        // The two maps are filled independently. With "wing2 #1aa6ad" a part gets both entries;
        // with the colour alone it has no picture entry, and SetSkin keeps the part's own picture.
        var pictures = new Dictionary<string, string>();
        var tints = new Dictionary<string, Tint>();
        foreach (JsonProperty part in json.Value.EnumerateObject())
        {
            string place = $"skin '{json.Name}'";
            if (!names.Contains(part.Name))
                throw Wrong(place, $"dresses a part '{part.Name}' that isn't there");

            string look = part.Value.GetString() ?? "";
            // An empty text gives one empty word, stored as an empty picture that takes the part
            // away. Words are divided by exactly one space, as a second space would also make an
            // empty word.
            foreach (string word in look.Length == 0 ? [""] : look.Split(' '))
            {
                if (!word.StartsWith('#'))
                    pictures[part.Name] = word;
                else if (Tint.TryParse(word, out Tint tint))
                    tints[part.Name] = tint;
                else
                    throw Wrong(place, $"'{word}' is not a colour");
            }
        }

        return new RigSkin(json.Name, pictures, tints);
    }

    /// <summary>Reads one clip, or a list of clips that differ by their conditions.</summary>
    private IEnumerable<Clip> ReadClips(JsonProperty json, HashSet<string> names) =>
        json.Value.ValueKind == JsonValueKind.Array
            ? json.Value.EnumerateArray().Select(clip => ReadClip(clip, json.Name, names))
            : [ReadClip(json.Value, json.Name, names)];

    private Clip ReadClip(JsonElement json, string name, HashSet<string> names)
    {
        string place = $"clip '{name}'";
        // The length has no default, and zero or less is refused, so a clip that was read has a
        // positive length.
        float seconds = Number(json, "seconds") ?? throw Wrong(place, "needs its seconds");
        if (seconds <= 0)
            throw Wrong(place, "must last longer than 0 seconds");

        Dictionary<string, float> conditions =
            Members(json, "when").ToDictionary(when => when.Name, when => when.Value.GetSingle());
        ClipTrack[] tracks = [.. Items(json, "tracks").Select(track => ReadTrack(track, place, names))];
        // Sorted by time, so the file may list marks in any order. The sort is stable: marks at
        // the same time keep their order in the file.
        IEnumerable<ClipMark> marks = Items(json, "marks").Select(mark => ReadMark(mark, place)).OrderBy(mark => mark.At);
        // An empty "when" is stored as null, the same as a missing one, so a clip without
        // conditions has a single form.
        return new Clip(name, seconds, Flag(json, "loops"), tracks, [.. marks])
        {
            When = conditions.Count > 0 ? conditions : null,
        };
    }

    private ClipTrack ReadTrack(JsonElement json, string place, HashSet<string> names)
    {
        // A track without a part moves the whole figure. AllParts is let through separately
        // because it is not in names.
        string part = Text(json, "part") ?? ClipSet.Root;
        if (part != ClipSet.AllParts && !names.Contains(part))
            throw Wrong(place, $"moves a part '{part}' that isn't there");

        // A motion takes precedence: if the track also has a value and keys, they are not read.
        if (Text(json, "motion") is { } motion)
            return new ClipTrack(part, Motion: ReadName<StockMotion>(motion, place), Amount: Number(json, "amount") ?? 1);

        string moved = Text(json, "value") ?? throw Wrong(place, "a track needs a motion or a value");
        PartValue value = ReadName<PartValue>(moved, place);
        // Keys stay in the order of the file; unlike marks, they are not sorted here.
        return new ClipTrack(part, value, [.. Items(json, "keys").Select(key => ReadKey(key, place))]);
    }

    /// <summary>A key is [time, value] or [time, value, "ease"].</summary>
    private ClipKey ReadKey(JsonElement json, string place)
    {
        // The length is tested first, so the indexing below can't run past the end of the array.
        if (json.ValueKind != JsonValueKind.Array || json.GetArrayLength() is < 2 or > 3)
            throw Wrong(place, "a key is [time, value] or [time, value, \"ease\"]");

        var key = new ClipKey(json[0].GetSingle(), json[1].GetSingle());
        // A third entry that is null becomes an empty name, which ReadName refuses with the list
        // of eases.
        return json.GetArrayLength() == 2 ? key : key with { Ease = ReadName<Ease>(json[2].GetString() ?? "", place) };
    }

    /// <summary>
    /// Only the call is required. The count is read as a float and cut toward zero, so 2.7 becomes
    /// 2.
    /// </summary>
    private ClipMark ReadMark(JsonElement json, string place) => new(
        Number(json, "at") ?? 0,
        Text(json, "call") ?? throw Wrong(place, "a mark needs a call"),
        Text(json, "text") ?? "",
        Number(json, "number") ?? 0,
        (int)(Number(json, "count") ?? 0));

    /// <summary>
    /// Ignores case, so "outback" finds OutBack. On failure the message lists the names of the
    /// enum, to help whoever edits the file.
    /// </summary>
    private T ReadName<T>(string name, string place)
        where T : struct, Enum =>
        Enum.TryParse(name, ignoreCase: true, out T value)
            ? value
            : throw Wrong(place, $"'{name}' is none of {string.Join(", ", Enum.GetNames<T>())}");

    /// <summary>
    /// Null means that the member is missing, which callers tell apart from (0, 0): a missing pivot
    /// later falls back to the sprite's own. A member written as JSON null is not missing and is
    /// refused.
    /// </summary>
    private Vector2? ReadPoint(JsonElement json, string member, string place)
    {
        if (!json.TryGetProperty(member, out JsonElement point))
            return null;

        if (point.ValueKind != JsonValueKind.Array || point.GetArrayLength() != 2)
            throw Wrong(place, $"{member} is two numbers");

        return new Vector2(point[0].GetSingle(), point[1].GetSingle());
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that it fits behind "?? throw" and in
    /// conditional expressions.
    /// </summary>
    private RigFormatException Wrong(string place, string problem) => new(_file, place, problem);

    /// <summary>
    /// A missing member counts as an empty list, whereas one of another kind makes EnumerateArray
    /// throw, which Read reports.
    /// </summary>
    private static IEnumerable<JsonElement> Items(JsonElement json, string member) =>
        json.TryGetProperty(member, out JsonElement list) ? list.EnumerateArray() : [];

    private static IEnumerable<JsonProperty> Members(JsonElement json, string member) =>
        json.TryGetProperty(member, out JsonElement map) ? map.EnumerateObject() : [];

    /// <summary>
    /// JSON null reads like a missing member here, while Number and Flag throw on it.
    /// </summary>
    private static string? Text(JsonElement json, string member) =>
        json.TryGetProperty(member, out JsonElement text) ? text.GetString() : null;

    private static float? Number(JsonElement json, string member) =>
        json.TryGetProperty(member, out JsonElement number) ? number.GetSingle() : null;

    private static bool Flag(JsonElement json, string member) =>
        json.TryGetProperty(member, out JsonElement flag) && flag.GetBoolean();
}
