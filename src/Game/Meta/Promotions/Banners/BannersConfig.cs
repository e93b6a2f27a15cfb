using Tilewind.Content;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Names the templates of the banners that belong to no promotion. Each is built when it is first needed.</summary>
[DataAsset(GenericResKeys.BannersConfig)]
public sealed class BannersConfig(IReadOnlyDictionary<string, string> templateNamesByUid)
{
    public static BannersConfig Build() => new(new Dictionary<string, string>
    {
        [BannerManager.AskForLifeBannerUid] = BannerTemplates.AskForLives,
        [BannerManager.GachaBannerUid] = BannerTemplates.Wheel,
    });

    /// <summary>Logs an error and returns null for an unknown uid.</summary>
    public SceneObject? GetBannerPrefab(string uid)
    {
        SceneObject? template = templateNamesByUid.TryGetValue(uid, out string? name) ? Templates.Get(name) : null;
        if (template is null)
            EngineLog.Error("Couldn't find banner prefab with uid: " + uid);

        return template;
    }
}
