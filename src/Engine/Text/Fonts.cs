using Engine.Loop;

namespace Engine.Text;

/// <summary>The fonts that texts find by name.</summary>
public static class Fonts
{
    private static readonly ProcessValue<Dictionary<string, Font>> s_all =
        ProcessValue<Dictionary<string, Font>>.MadeBy(static () => new(StringComparer.OrdinalIgnoreCase));

    private static readonly ProcessValue<Font> s_body =
        ProcessValue<Font>.MadeBy(static () => new Font("fixed", new FixedFace()));

    private static readonly ProcessValue<Font?> s_heading = new(null);

    private static readonly ProcessValue<int> s_version = new(0);

    /// <summary>The font of texts that name no other.</summary>
    public static Font Body
    {
        get => s_body.Value;
        set
        {
            s_body.Value = value;
            NoteChange();
        }
    }

    /// <summary>The font of titles, buttons and amounts.</summary>
    public static Font Heading
    {
        get => s_heading.Value ?? Body;
        set
        {
            s_heading.Value = value;
            NoteChange();
        }
    }

    /// <summary>Changes whenever the fonts change, so that texts are laid out again.</summary>
    internal static int Version => s_version.Value;

    public static void Add(Font font)
    {
        s_all.Value[font.Name] = font;
        NoteChange();
    }

    public static Font? Find(string name) => s_all.Value.GetValueOrDefault(name);

    internal static void NoteChange() => s_version.Value++;
}
