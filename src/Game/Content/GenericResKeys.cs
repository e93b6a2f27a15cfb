/*
 * Holds the strings by which shared assets are looked up, so that code such as
 * GenericResourceProvider need not repeat them. The value is what counts in a lookup, and it can
 * differ from the constant's name. Constants are compiled into the assemblies that use them, so a
 * changed value reaches those only when they are rebuilt.
 */
namespace Tilewind.Content;

/// <summary>Names of resources that many features use.</summary>
public static class GenericResKeys
{
    public const string MapContainerTemplate = "MapContainerTemplate";
    public const string TapHand = "TapHand";
    public const string GenericAtlas = "GenericAtlas";
    public const string GenericEventsAtlas = "GenericEventsAtlas";
    public const string DailyTasksAtlas = "DailyTasksAtlas";
    public const string FloatingText = "FloatingText";
    public const string TutorialPrefab = "TutorialPrefabR";
    public const string HudPrefab = "HudPrefab";
    public const string WalletHud = "WalletPrefab";
    public const string GenericMusicContext = "GenericMusicContextSettings";
    public const string GenericSoundsContext = "GenericSoundsContextSettings";
    public const string GenericVoiceoverContext = "GenericVoiceoverContextSettings";
    public const string LoadingImageIndicator = "ImageLoadingActivity_P";
    public const string SpeechBubblePrefab = "OverlayDialog/SpeechBubblePrefab";
    public const string FloatingTextPrefab = "OverlayDialog/FloatingTextItem";
    public const string FloatingTextEpisodePrefab = "OverlayDialog/FloatingTextItemEpisode";
    public const string GrayOutAnimMaterial = "Sprites-GrayscaleWithAnim";
    public const string SkeletonGraphicDefault = "SkeletonGraphicDefaultGeneric";
    public const string OverlayEffectSettings = "OverlayEffectSettings";
    public const string BannersConfig = "BannersConfig";
    /// <summary>
    /// A prefix rather than a whole name: the trailing slash lets a name be appended directly.
    /// </summary>
    public const string AnimalFolder = "Animals/";
    public const string CurrencyAtlas = "CurrencyAtlas";
    public const string AvatarsAtlas = "Avatars";
    public const string EventPreview = "mainimage_Preview";

    /// <summary>
    /// GenericResourceProvider preloads these as SoundMixer, so a path added here joins the shared
    /// preload unless the bundle manager says it has no such asset.
    /// </summary>
    public static readonly IReadOnlyList<string> MixerPaths =
        ["Mixers/Generic", "Mixers/MasterMixer", "Mixers/Match3", "Mixers/Music", "Mixers/Sounds", "Mixers/Voiceover"];
}
