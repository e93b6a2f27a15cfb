using System.Numerics;
using Engine.Drawing;

namespace Engine.Clips;

/// <summary>A figure of picture parts, with its skins and clips.</summary>
public sealed class Rig
{
    private readonly Dictionary<string, RigSkin> _skins;

    /// <summary>Parts are drawn in their order; each hangs on one before it or on the figure.</summary>
    public Rig(string name, Vector2 size, IReadOnlyList<RigPart> parts, IEnumerable<RigSkin> skins, IEnumerable<Clip> clips)
    {
        Name = name;
        Size = size;
        Parts = parts;
        Clips = new ClipSet(parts.Select(part => part.Name), clips);
        _skins = skins.ToDictionary(skin => skin.Name, StringComparer.OrdinalIgnoreCase);
    }

    public string Name { get; }

    /// <summary>
    /// The figure's size in cells or interface units, as its file says. The figure fills its rectangle in this aspect ratio.
    /// </summary>
    public Vector2 Size { get; }

    public IReadOnlyList<RigPart> Parts { get; }

    public ClipSet Clips { get; }

    public IReadOnlyCollection<RigSkin> Skins => _skins.Values;

    /// <summary>Looks up the figure's sprites by name. The loader sets it.</summary>
    public Func<string, Sprite?> FindPicture { get; set; } = static _ => null;

    public RigSkin? FindSkin(string name) => _skins.GetValueOrDefault(name);

    /// <summary>The number of a part; the figure itself is part 0.</summary>
    public int IndexOf(string part)
    {
        for (int i = 0; i < Clips.Parts.Count; i++)
        {
            if (Clips.Parts[i] == part)
                return i;
        }

        return -1;
    }
}
