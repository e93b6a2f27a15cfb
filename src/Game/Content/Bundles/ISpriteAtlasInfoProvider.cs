using FBConfig;

namespace Tilewind.Content.Bundles;

/// <summary>Knows in which atlas a sprite lies.</summary>
public interface ISpriteAtlasInfoProvider
{
    /// <summary>The name of the atlas, or null.</summary>
    string? GetAtlasForSprite(string spriteName);

    /// <summary>Lays the downloaded table over the one that came with the game.</summary>
    void SetRemoteConfig(IDictionary<string, SpriteToAtlasConfig>? spriteAtlasConfig);
}
