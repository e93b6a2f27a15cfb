/*
 * Holds the fixed name parts from which the assets of an event are looked up. With the resource id
 * "spring", for example, Icon leads to "spring_icon". The values must match the asset names
 * exactly, so changing one means renaming that asset for each event that has it. Being constants,
 * they are also copied into other assemblies that use them, which need a rebuild after a change.
 */
namespace Tilewind.Meta.GameEvents;

/// <summary>The keys of an event's art. An asset's name is the event's resource id, an underscore and the key.</summary>
public static class GameEventResKeys
{
    public const string Atlas = "spriteatlas";

    // Sprites
    public const string Icon = "icon";
    public const string ScoreIcon = "score_icon";
    public const string ScoreIconOutline = "score_icon_outline";
    public const string ScoreBackgroundIcon = "score_background_icon";
    public const string HudIcon = "hud_icon";
    public const string MainBackgroundImage = "mainbackground";
    public const string MainForegroundImage = "mainforeground";
    /// <summary>
    /// A format string, to be filled with the place before use: 2 gives "place2_reward".
    /// </summary>
    public const string PlaceReward = "place{0}_reward";
    /// <summary>
    /// Equals PlaceReward filled with 1, so the two must change together.
    /// </summary>
    public const string TopPlaceReward = "place1_reward";
    public const string ModalBackgroundImage = "modal_background";
    public const string ScreenBackgroundImage = "screen_background";
    public const string ChestIcon = "chest_icon";
    /// <summary>
    /// This value and the next are in mixed case, unlike the other keys; keep the capitals, since a
    /// case-sensitive lookup would miss a lowercase form.
    /// </summary>
    public const string IntroImage = "EventStart";
    public const string CompleteImage = "EventComplete";
    public const string TeamCoopGameEventIcon = "teamcoop_game_event_icon";
    public const string MilestoneIcon = "milestone_icon";

    // Templates and data assets, which a pack loads if they exist
    public const string SpriteAsset = "sprite_asset";
    public const string VictoryPrefab = "victory_prefab";
    public const string Silhouette = "silhouette";
    /// <summary>
    /// The value leaves out "main", just as ScreenAnimatedComposition leaves out "animated", so
    /// don't derive a value from its constant's name.
    /// </summary>
    public const string MainAnimatedComposition = "animated_composition";
    public const string InfoLayoutMain = "infolayout_main";
    public const string GameEventSettings = "game_event_settings";
    public const string RaceGameEventSettings = "race_game_event_settings";
    public const string RoyaleGameEventSettings = "royale_game_event_settings";
    public const string TeamCoopGameEventSettings = "teamcoop_game_event_settings";
    public const string HudIconSpineAnim = "hud_icon_spine_anim";
    public const string LeaderboardRewardPrefab = "leaderboard_reward_prefab";
    public const string ScreenAnimatedComposition = "screen_composition";
    /// <summary>
    /// Written as one word, whereas DeduriInfo has an underscore.
    /// </summary>
    public const string DeduriSpine = "dedurispine";
    public const string IntroInfoBubble = "intro_info_bubble";
    public const string DeduriInfo = "deduri_info";
    public const string MainObject = "main_object";
    public const string GameEventVideo = "video";

    // Templates of milestones, each followed by an underscore and the milestone's index
    public const string MilestoneBanner = "milestone_banner";
    /// <summary>
    /// For the resource id "spring" and index 2 the full name is
    /// "spring_eligibility_milestone_banner_2".
    /// </summary>
    public const string EligibilityMilestoneBanner = "eligibility_milestone_banner";
    public const string EmailMilestoneBanner = "email_milestone_banner";
}
