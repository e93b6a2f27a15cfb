using Engine.Drawing;
using Engine.Loop;

namespace Engine.Text;

/// <summary>Pictures that texts name: &lt;sprite name=coin&gt;.</summary>
public static class TextSprites
{
    private static readonly ProcessValue<Func<string, Sprite?>?> s_finder = new(null);

    /// <summary>Looks up inline sprites by name. The program sets it at its start.</summary>
    public static Func<string, Sprite?>? Finder
    {
        get => s_finder.Value;
        set => s_finder.Value = value;
    }

    public static Sprite? Find(string name) => Finder?.Invoke(name);
}
