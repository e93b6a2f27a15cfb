using System.Buffers.Binary;
using Engine.Clips;
using Engine.Drawing;
using Engine.Sound;

namespace Engine.Content;

/// <summary>Hands out what is inside in the form that the engine works with.</summary>
public sealed partial class BundleFile
{
    private const int BytesPerSecondField = 28;
    private const int SamplesField = 44;

    private HashSet<string>? _offeredTemplates;

    /// <summary>The names of the templates that this bundle offers.</summary>
    public IReadOnlyList<string> TemplateNames => Contains(ContentPaths.TemplateList)
        ? ReadText(ContentPaths.TemplateList).Split('\n', StringSplitOptions.RemoveEmptyEntries)
        : [];

    /// <summary>Whether the bundle offers a template or settings object of that name, in any letter case.</summary>
    public bool OffersTemplate(string name) =>
        (_offeredTemplates ??= new HashSet<string>(TemplateNames, StringComparer.OrdinalIgnoreCase)).Contains(name);

    public Sprite? FindSprite(string name)
    {
        foreach (var atlas in _atlases.Values)
        {
            if (atlas.FindSprite(name) is { } sprite)
                return sprite;
        }
        return null;
    }

    /// <summary>All pictures of a sheet; none when no atlas knows it.</summary>
    public IReadOnlyList<Sprite> FindSheet(string name) =>
        _atlases.Values.Select(atlas => atlas.FindSheet(name)).FirstOrDefault(sheet => sheet.Count > 0) ?? [];

    /// <summary>A new figure, or null. Its pictures come from here unless told otherwise.</summary>
    public Rig? ReadRig(string name, Func<string, Sprite?>? findPicture = null)
    {
        string path = ContentPaths.Rig(name);
        if (!Contains(path))
            return null;

        var rig = RigReader.Read(Read(path), path);
        rig.FindPicture = findPicture ?? FindSprite;
        return rig;
    }

    public SoundClip? FindSound(string name)
    {
        string path = ContentPaths.Sound(name);
        if (!Contains(path))
            return null;

        byte[] sound = Read(path);
        float bytesPerSecond = BinaryPrimitives.ReadInt32LittleEndian(sound.AsSpan(BytesPerSecondField));
        return new SoundClip(name, (sound.Length - SamplesField) / bytesPerSecond, () => Open(path));
    }
}
