using FBConfig;

namespace Tilewind.Content.Bundles;

/// <summary>Maps sprites to their atlases.</summary>
public interface ISpriteAtlasInfoProvider
{
    /// <summary>The name of the atlas, or null.</summary>
    string? GetAtlasForSprite(string spriteName);

    /// <summary>Overlays the packaged table with the downloaded one.</summary>
    void SetRemoteConfig(IDictionary<string, SpriteToAtlasConfig>? spriteAtlasConfig);
}
