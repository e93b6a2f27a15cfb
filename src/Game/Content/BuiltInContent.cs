using System.Text;
using Engine.Content;

namespace Tilewind.Content;

/// <summary>
/// Finds the content that ships with the program by name: sprites, fonts, sounds, texts, templates and settings.
/// </summary>
public static class BuiltInContent
{
    private static readonly ProcessValue<ContentFolder?> s_folder = new(null);

    /// <summary>
    /// The installed content, which the program sets. Without it only templates and settings objects can be found.
    /// </summary>
    public static ContentFolder? Folder
    {
        get => s_folder.Value;
        set => s_folder.Value = value;
    }

    /// <summary>Returns the asset of that name and type, or null.</summary>
    public static T? Find<T>(string name)
        where T : class =>
        Find(typeof(T), name) as T ?? DataAssets.Get<T>(name);

    private static object? Find(Type type, string name)
    {
        if (type == typeof(SceneObject))
            return Templates.Get(name);

        if (type == typeof(Sprite))
            return Folder?.FindSprite(name);

        if (type == typeof(Font))
            return name == CjkFont.Name ? CjkFont.Current : Fonts.Find(name);

        if (type == typeof(SoundClip))
            return Folder?.FindSound(name);

        return type == typeof(string) && Folder?.ReadSettings(name) is { } text ? Encoding.UTF8.GetString(text) : null;
    }
}
