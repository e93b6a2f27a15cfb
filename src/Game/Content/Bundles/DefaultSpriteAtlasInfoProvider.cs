/*
 * Maps a sprite name to its atlas by a lookup in lower case. Until SetRemoteConfig is called, or
 * after it receives null, only the table given to the constructor is used.
 */
using FBConfig;

namespace Tilewind.Content.Bundles;

/// <summary>Looks into the downloaded table first, then into the one that came with the game.</summary>
public sealed class DefaultSpriteAtlasInfoProvider(
    IDictionary<string, SpriteToAtlasConfig>? spriteAtlasConfig) : ISpriteAtlasInfoProvider
{
    private readonly IDictionary<string, SpriteToAtlasConfig>? _spriteAtlasConfig = spriteAtlasConfig;
    private IDictionary<string, SpriteToAtlasConfig>? _remoteSpriteAtlasConfig;

    public string? GetAtlasForSprite(string spriteName)
    {
        string key = spriteName.ToLowerInvariant();
        // A downloaded row whose Atlas is null also falls back to the packaged table.
        return Find(_remoteSpriteAtlasConfig, key) ?? Find(_spriteAtlasConfig, key);
    }

    public void SetRemoteConfig(IDictionary<string, SpriteToAtlasConfig>? spriteAtlasConfig) =>
        _remoteSpriteAtlasConfig = spriteAtlasConfig;

    /// <summary>
    /// A missing table counts as one without the key.
    /// </summary>
    private static string? Find(IDictionary<string, SpriteToAtlasConfig>? config, string key) =>
        config?.TryGetValue(key, out SpriteToAtlasConfig row) == true ? row.Atlas : null;
}
