/*
 * Preloads the shared prefabs, audio settings, configs and mixers, and tells which avatars are
 * built in. OnInitializeByContext resolves the bundle manager that CacheResources uses to leave
 * out missing names, so it has to run first for that check to work. OnReleaseByContext releases
 * the names in s_resourcesToReleaseNames, a separate list that does not follow changes in
 * CacheResources by itself.
 */
using Tilewind.App.Audio;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.Content.Bundles;
using Tilewind.Content.Resources;

namespace Tilewind.Content;

/// <summary>Holds what the whole game shares, and loads what features ask for by name.</summary>
public class GenericResourceProvider() : ResourceProviderBase(persistent: true)
{
    public const string FallbackOfflineAvatar = "avatar_deduri";
    public const string DefaultAutoAvatar = "avatar_deduri";
    public const string FacebookAvatar = "avatar_facebook";

    /// <summary>The avatars that came with the game.</summary>
    public static readonly IReadOnlyList<string> DefaultAvatars =
    [
        "avatar_deduri", "avatar_captain", "avatar_coach", "avatar_zoza", "avatar_elie", "avatar_fauna",
        "avatar_haute", "avatar_henry", "avatar_lils", "avatar_pepper", "avatar_pepsi", "avatar_toad",
    ];

    /// <summary>
    /// Not a copy of what CacheResources preloads: GrayOutAnimMaterial and SkeletonGraphicDefault
    /// appear only here.
    /// </summary>
    private static readonly string[] s_resourcesToReleaseNames =
    [
        GenericResKeys.GrayOutAnimMaterial,
        GenericResKeys.MapContainerTemplate,
        GenericResKeys.SkeletonGraphicDefault,
        GenericResKeys.TapHand,
        GenericResKeys.TutorialPrefab,
        GenericResKeys.HudPrefab,
        GenericResKeys.WalletHud,
        GenericResKeys.GenericMusicContext,
        GenericResKeys.GenericSoundsContext,
        GenericResKeys.GenericVoiceoverContext,
        GenericResKeys.OverlayEffectSettings,
        GenericResKeys.BannersConfig,
        GenericResKeys.SpeechBubblePrefab,
        GenericResKeys.FloatingTextPrefab,
        GenericResKeys.FloatingTextEpisodePrefab,
    ];

    private IBundleManager? _bundleManager;

    /// <summary>
    /// Null and empty give false. Names are compared exactly, so "avatar_toad" matches the list and
    /// "Avatar_Toad" does not.
    /// </summary>
    public static bool IsDefaultAvatar(string? avatar) =>
        !string.IsNullOrEmpty(avatar) && (avatar == GameConstants.DeduriAvatarUrl || DefaultAvatars.Contains(avatar));

    public override void CacheResources(IResourceCache resourceCache)
    {
        // Drops the earlier preloads first, so that a repeated call starts over instead of adding
        // to them.
        PreloadedResourcePack.DisposeResources();
        Add<SceneObject>(
            GenericResKeys.MapContainerTemplate,
            GenericResKeys.TapHand,
            GenericResKeys.TutorialPrefab,
            GenericResKeys.HudPrefab,
            GenericResKeys.WalletHud);
        Add<AudioContextSettings>(
            GenericResKeys.GenericMusicContext, GenericResKeys.GenericSoundsContext, GenericResKeys.GenericVoiceoverContext);
        Add<object>(GenericResKeys.OverlayEffectSettings, GenericResKeys.BannersConfig);
        Add<SceneObject>(
            GenericResKeys.SpeechBubblePrefab, GenericResKeys.FloatingTextPrefab, GenericResKeys.FloatingTextEpisodePrefab);
        Add<SoundMixer>([.. GenericResKeys.MixerPaths]);

        void Add<T>(params ReadOnlySpan<string> names)
            where T : class
        {
            foreach (string name in names)
            {
                // Comparing with false lets a missing bundle manager through: the call then gives
                // null, which is not false, so the name is preloaded. Only a manager that answers
                // false makes a name be skipped.
                if (_bundleManager?.ContainsAsset(name) != false)
                    PreloadedResourcePack.AddResourceToPreload<T>(this, name, resourceCache);
            }
        }
    }

    /// <summary>Resolves the bundle manager, because only what a bundle contains can be preloaded.</summary>
    protected override void OnInitializeByContext(IContext context) =>
        _bundleManager = context.Resolve<IBundleManager?>(allowNull: true);

    protected override void OnReleaseByContext(IContext context)
    {
        ReleaseCached(s_resourcesToReleaseNames);
        base.OnReleaseByContext(context);
    }
}
