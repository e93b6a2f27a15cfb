/*
 * Turns an asset name and a requested type into an object from an open bundle. Find tries
 * templates, then the bundle's files through FindFile, then a settings file; FindAll adds sprite
 * sheets and otherwise wraps the single result of Find. Pictures named inside rigs and settings
 * are resolved by FindPicture.
 */
using Engine.Clips;
using Engine.Content;
using Tilewind.Content.Settings;

namespace Tilewind.Content.Bundles;

/// <summary>Extracts assets from an open bundle by name and type.</summary>
internal static class BundleAssets
{
    public static T? Find<T>(BundleFile bundle, string name)
        where T : class
    {
        // A name that the bundle offers as a template is answered here alone; the bundle's files
        // are not searched afterwards.
        if (bundle.OffersTemplate(name))
            return Templates.Get(name) as T ?? DataAssets.Get<T>(name);

        return FindFile(bundle, typeof(T), name) as T ?? ReadSettings<T>(bundle, name);
    }

    public static T?[] FindAll<T>(BundleFile bundle, string name)
        where T : class
    {
        // An empty sheet falls through to Find, so a lone sprite comes back as an array of one.
        if (typeof(T).IsAssignableFrom(typeof(Sprite)) && bundle.FindSheet(name) is { Count: > 0 } sheet)
            return [.. sheet.Select(sprite => sprite as T)];

        return Find<T>(bundle, name) is { } single ? [single] : [];
    }

    private static object? FindFile(BundleFile bundle, Type type, string name)
    {
        // IsAssignableFrom also accepts base types, so for object the order of these tests decides
        // which kind wins.
        if (type.IsAssignableFrom(typeof(Atlas)) && bundle.Atlases.TryGetValue(name, out Atlas? atlas))
            return atlas;

        if (type.IsAssignableFrom(typeof(Sprite)) && bundle.FindSprite(name) is { } sprite)
            return sprite;

        if (type.IsAssignableFrom(typeof(SoundClip)) && bundle.FindSound(name) is { } sound)
            return sound;

        if (type.IsAssignableFrom(typeof(Rig)) && bundle.ReadRig(name, picture => FindPicture(bundle, picture)) is { } rig)
            return rig;

        string path = bundle.Contains(name) ? name : ContentPaths.Setting(name);
        return type.IsAssignableFrom(typeof(TextAsset)) && bundle.Contains(path) ? new TextAsset(name, bundle.Read(path)) : null;
    }

    private static T? ReadSettings<T>(BundleFile bundle, string name)
        where T : class
    {
        string path = ContentPaths.Setting(name);
        return bundle.Contains(path)
            ? SettingsReader.Read<T>(bundle.Read(path), path, picture => FindPicture(bundle, picture))
            : null;
    }

    /// <summary>
    /// The bundle's own picture wins over a built-in one of the same name.
    /// </summary>
    private static Sprite? FindPicture(BundleFile bundle, string name) =>
        bundle.FindSprite(name) ?? BuiltInContent.Folder?.FindSprite(name);
}
