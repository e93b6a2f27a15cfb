using Tilewind.Formats.Legacy.Application;
using Tilewind.Formats.Legacy.City;
using Tilewind.Formats.Legacy.Commerce;
using Tilewind.Formats.Legacy.Events;
using Tilewind.Formats.Legacy.Levels;
using Tilewind.Formats.Legacy.Progression;
using Tilewind.Formats.Messages;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy;

// Rows by their id, one container for each kind.

[Message]
public sealed partial class AbTestingConfigDict : Dictionary<string, AbTestingConfig>;

[Message]
public sealed partial class AdsConfigDict : Dictionary<string, AdsConfig>;

[Message]
public sealed partial class AnimalsOnMapConfigDict : Dictionary<string, AnimalsOnMapConfig>;

[Message]
public sealed partial class AnimatedDecorationConfigDict : Dictionary<string, AnimatedDecorationConfig>;

[Message]
public sealed partial class AnimationsConfigDict : Dictionary<string, AnimationsConfig>;

[Message]
public sealed partial class ArtSelfieConfigDict : Dictionary<string, ArtSelfieConfig>;

[Message]
public sealed partial class Asset2BundleConfigDict : Dictionary<string, Asset2BundleConfig>;

[Message]
public sealed partial class AssistConfigList : Dictionary<string, AssistConfig>;

[Message]
public sealed partial class AssistMatrixConfigList : Dictionary<string, AssistMatrixConfig>;

[Message]
public sealed partial class AudioMixerConfigDict : Dictionary<string, AudioMixerConfig>;

[Message]
public sealed partial class BattlePassConfigDict : Dictionary<string, BattlePassConfig>;

[Message]
public sealed partial class BehaviorConfigDict : Dictionary<string, BehaviorConfig>;

[Message]
public sealed partial class BoosterConfigList : Dictionary<string, BoosterConfig>;

[Message]
public sealed partial class BoosterOfferConfigList : Dictionary<string, BoosterOfferConfig>;

[Message]
public sealed partial class BuildingConfigList : Dictionary<string, BuildingConfig>;

[Message]
public sealed partial class BuildingsShopCategoryConfigDict : Dictionary<string, BuildingsShopCategoryConfig>;

[Message]
public sealed partial class BundleIndexConfigDict : Dictionary<string, BundleIndexConfig>;

[Message]
public sealed partial class BundleInfoConfigDict : Dictionary<string, BundleInfoConfig>;

[Message]
public sealed partial class CitySpawnDecorationConfigDict : Dictionary<string, CitySpawnDecorationConfig>;

[Message]
public sealed partial class CommunityConfigList : Dictionary<string, CommunityConfig>;

[Message]
public sealed partial class CompetitionGameEventConfigDict : Dictionary<string, CompetitionGameEventConfig>;

[Message]
public sealed partial class CountriesTiersConfigDict : Dictionary<string, CountriesTiersConfig>;

[Message]
public sealed partial class DailyEventConfigDict : Dictionary<string, DailyEventConfig>;

[Message]
public sealed partial class DailyLoginConfigDict : Dictionary<string, DailyLoginConfig>;

[Message]
public sealed partial class DailyTriviaConfigDict : Dictionary<string, DailyTriviaConfig>;

[Message]
public sealed partial class DecorationConfigList : Dictionary<string, DecorationConfig>;

[Message]
public sealed partial class DefaultNamesConfigDict : Dictionary<string, DefaultNamesConfig>;

[Message]
public sealed partial class DeviceGradingConfigDict : Dictionary<string, DeviceGradingConfig>;

[Message]
public sealed partial class DialogsConfigDict : Dictionary<string, DialogsConfig>;

[Message]
public sealed partial class DistrictConfigDict : Dictionary<string, DistrictConfig>;

[Message]
public sealed partial class EndlessTreasureConfigDict : Dictionary<string, EndlessTreasureConfig>;

[Message]
public sealed partial class ExpansionConfigDict : Dictionary<string, ExpansionConfig>;

[Message]
public sealed partial class FakeUsersConfigDict : Dictionary<string, FakeUsersConfig>;

[Message]
public sealed partial class FeaturedConfigList : Dictionary<string, FeaturedConfig>;

[Message]
public sealed partial class FeedbackConfigDict : Dictionary<string, FeedbackConfig>;

[Message]
public sealed partial class FurryPalsConfigDict : Dictionary<string, FurryPalsConfig>;

[Message]
public sealed partial class FurryPalsMetaConfigDict : Dictionary<string, FurryPalsMetaConfig>;

[Message]
public sealed partial class GachaConfigDict : Dictionary<string, GachaConfig>;

[Message]
public sealed partial class GameEventConfigDict : Dictionary<string, GameEventConfig>;

[Message]
public sealed partial class GameEventLevelConfigDict : Dictionary<string, GameEventLevelConfig>;

[Message]
public sealed partial class GameEventMetaConfigDict : Dictionary<string, GameEventMetaConfig>;

[Message]
public sealed partial class GameUpdateConfigDict : Dictionary<string, GameUpdateConfig>;

[Message]
public sealed partial class GiftPacksConfigDict : Dictionary<string, GiftPacksConfig>;

[Message]
public sealed partial class GiftsConfigDict : Dictionary<string, GiftsConfig>;

[Message]
public sealed partial class GoalScoreConfigDict : Dictionary<string, GoalScoreConfig>;

[Message]
public sealed partial class HelpingHandsConfigDict : Dictionary<string, HelpingHandsConfig>;

[Message]
public sealed partial class HintSystemConfigList : Dictionary<string, HintSystemConfig>;

[Message]
public sealed partial class HouseConfigList : Dictionary<string, HouseConfig>;

[Message]
public sealed partial class IAPBasketConfigDict : Dictionary<string, IAPBasketConfig>;

[Message]
public sealed partial class IAPCategoryConfigDict : Dictionary<string, IAPCategoryConfig>;

[Message]
public sealed partial class IAPPromotionConfigDict : Dictionary<string, IAPPromotionConfig>;

[Message]
public sealed partial class IAPStoreCategoryConfigDict : Dictionary<string, IAPStoreCategoryConfig>;

[Message]
public sealed partial class IAPStoreMarketItemConfigDict : Dictionary<string, IAPStoreMarketItemConfig>;

[Message]
public sealed partial class IAPStoreVirtualItemConfigDict : Dictionary<string, IAPStoreVirtualItemConfig>;

[Message]
public sealed partial class IAPStoreVirtualItemResourcePackConfigDict : Dictionary<string, IAPStoreVirtualItemPackConfig>;

[Message]
public sealed partial class LandmarkConfigList : Dictionary<string, LandmarkConfig>;

[Message]
public sealed partial class LeadLevelConfigDict : Dictionary<string, LeadLevelConfig>;

[Message]
public sealed partial class LevelAdsConfigDict : Dictionary<string, LevelAdsConfig>;

[Message]
public sealed partial class LevelAssistWeightsConfigDict : Dictionary<string, LevelAssistWeightsConfig>;

[Message]
public sealed partial class LevelBundleConfigDict : Dictionary<string, LevelBundleConfig>;

[Message]
public sealed partial class LevelConfigDict : Dictionary<string, LevelConfig>;

[Message]
public sealed partial class LevelNarrativeConfigList : Dictionary<string, LevelNarrativeConfig>;

[Message]
public sealed partial class LivesConfigDict : Dictionary<string, LivesConfig>;

[Message]
public sealed partial class LocalNotificationsConfigDict : Dictionary<string, LocalNotificationsConfig>;

[Message]
public sealed partial class LocalPushNotificationsTimingConfigDict : Dictionary<string, LocalPushNotificationsTimingConfig>;

[Message]
public sealed partial class LocationConfigDict : Dictionary<string, LocationConfig>;

[Message]
public sealed partial class LockItemConfigDict : Dictionary<string, LockItemConfig>;

[Message]
public sealed partial class MapBackgroundMaskConfigDict : Dictionary<string, MapBackgroundMaskConfig>;

[Message]
public sealed partial class MapPlaceableConfigDict : Dictionary<string, MapPlaceableConfig>;

[Message]
public sealed partial class Match3AwardsConfigDict : Dictionary<string, Match3AwardsConfig>;

[Message]
public sealed partial class Match3SpecialVoiceoversConfigDict : Dictionary<string, Match3SpecialVoiceoversConfig>;

[Message]
public sealed partial class MiscConfigDict : Dictionary<string, MiscConfig>;

[Message]
public sealed partial class MiscObjectDecorationConfigDict : Dictionary<string, MiscObjectDecorationConfig>;

[Message]
public sealed partial class MoonAccessConfigDict : Dictionary<string, MoonAccessConfig>;

[Message]
public sealed partial class MysteryBoxConfigDict : Dictionary<string, MysteryBoxConfig>;

[Message]
public sealed partial class MysteryBoxMapConfigDict : Dictionary<string, MysteryBoxMapConfig>;

[Message]
public sealed partial class NarrativeDialogsConfigDict : Dictionary<string, NarrativeDialogConfig>;

[Message]
public sealed partial class NewsConfigDict : Dictionary<string, NewsConfig>;

[Message]
public sealed partial class NotificationsFilterConfigDict : Dictionary<string, NotificationsFilterConfig>;

[Message]
public sealed partial class NotificationsMetaConfigDict : Dictionary<string, NotificationsMetaConfig>;

[Message]
public sealed partial class OfferConfigList : Dictionary<string, OfferConfig>;

[Message]
public sealed partial class OurGamesConfigDict : Dictionary<string, OurGamesConfig>;

[Message]
public sealed partial class OurNewsConfigDict : Dictionary<string, OurNewsConfig>;

[Message]
public sealed partial class PackModalVisualOverrideConfigDict : Dictionary<string, PackModalVisualOverrideConfig>;

[Message]
public sealed partial class PassportConfigList : Dictionary<string, PassportConfig>;

[Message]
public sealed partial class PatchDecorationConfigDict : Dictionary<string, PatchDecorationConfig>;

[Message]
public sealed partial class PeopleConfigDict : Dictionary<string, PeopleConfig>;

[Message]
public sealed partial class POICategoryConfigDict : Dictionary<string, POICategoryConfig>;

[Message]
public sealed partial class POIContentConfigDict : Dictionary<string, POIContentConfig>;

[Message]
public sealed partial class POIEntityConfigDict : Dictionary<string, POIEntityConfig>;

[Message]
public sealed partial class POILocationConfigDict : Dictionary<string, POILocationConfig>;

[Message]
public sealed partial class POITextConfigDict : Dictionary<string, POITextConfig>;

[Message]
public sealed partial class PrebuildingConfigList : Dictionary<string, PrebuildingConfig>;

[Message]
public sealed partial class PromotionConfigDict : Dictionary<string, PromotionConfig>;

[Message]
public sealed partial class PropellerTargetingConfigDict : Dictionary<string, PropellerTargetingConfig>;

[Message]
public sealed partial class QuestCategoryConfigDict : Dictionary<string, QuestCategoryConfig>;

[Message]
public sealed partial class QuestConfigDict : Dictionary<string, QuestConfig>;

[Message]
public sealed partial class RaceBotSpeedConfigDict : Dictionary<string, RaceBotSpeedConfig>;

[Message]
public sealed partial class RaceGameEventConfigDict : Dictionary<string, RaceGameEventConfig>;

[Message]
public sealed partial class RaceStageConfigDict : Dictionary<string, RaceStageConfig>;

[Message]
public sealed partial class ResourceExchangeConfigDict : Dictionary<string, ResourceExchangeConfig>;

[Message]
public sealed partial class ResourcesConfigDict : Dictionary<string, ResourcesConfig>;

[Message]
public sealed partial class ResourcesLocationConfigDict : Dictionary<string, ResourcesLocationConfig>;

[Message]
public sealed partial class RoadConfigList : Dictionary<string, RoadConfig>;

[Message]
public sealed partial class RoyaleGameEventConfigDict : Dictionary<string, RoyaleGameEventConfig>;

[Message]
public sealed partial class ScreenConfigDict : Dictionary<string, ScreenConfig>;

[Message]
public sealed partial class ShopConfigList : Dictionary<string, ShopConfig>;

[Message]
public sealed partial class SpawnConfigDict : Dictionary<string, SpawnConfig>;

[Message]
public sealed partial class SpawnDecorationConfigDict : Dictionary<string, SpawnDecorationConfig>;

[Message]
public sealed partial class SpriteAtlasIndexConfigDict : Dictionary<string, SpriteAtlasIndexConfig>;

[Message]
public sealed partial class StealsConfigDict : Dictionary<string, StealsConfig>;

[Message]
public sealed partial class SuperBoostConfigDict : Dictionary<string, SuperBoostConfig>;

[Message]
public sealed partial class SuperBoostPowerupsConfigDict : Dictionary<string, SuperBoostPowerupsConfig>;

[Message]
public sealed partial class SuperBoostProgressConfigDict : Dictionary<string, SuperBoostProgressConfig>;

[Message]
public sealed partial class SystemConfigDict : Dictionary<string, SystemConfig>;

[Message]
public sealed partial class TeamCoopGameEventConfigDict : Dictionary<string, TeamCoopGameEventConfig>;

[Message]
public sealed partial class TextConfigDict : Dictionary<string, TextConfig>;

[Message]
public sealed partial class ThemeConfigDict : Dictionary<string, ThemeConfig>;

[Message]
public sealed partial class ThemeMetaConfigDict : Dictionary<string, ThemeMetaConfig>;

[Message]
public sealed partial class TipJarConfigDict : Dictionary<string, TipJarConfig>;

[Message]
public sealed partial class TradingCardConfigDict : Dictionary<string, TradingCardConfig>;

[Message]
public sealed partial class TransitionTipsConfigDict : Dictionary<string, TransitionTipsConfig>;

[Message]
public sealed partial class TutorialConfigDict : Dictionary<string, TutorialConfig>;

[Message]
public sealed partial class UnifiedPromotionConfigDict : Dictionary<string, UnifiedPromotionConfig>;

[Message]
public sealed partial class VideoCaptionConfigDict : Dictionary<string, VideoCaptionConfig>;

[Message]
public sealed partial class VIPProductsConfgDict : Dictionary<string, VIPProductsConfg>;

[Message]
public sealed partial class VIPProductsMetaConfgDict : Dictionary<string, VIPProductsMetaConfg>;

[Message]
public sealed partial class VisitCollectConfigDict : Dictionary<string, VisitCollectConfig>;

[Message]
public sealed partial class WeekendTourScheduleConfigDict : Dictionary<string, WeekendTourScheduleConfig>;

[Message]
public sealed partial class WonderConfigList : Dictionary<string, WonderConfig>;

[Message]
public sealed partial class WorldCityGlobalSettingsConfigDict : Dictionary<string, WorldCityGlobalSettingsConfig>;

[Message]
public sealed partial class PointDict : Dictionary<int, Point>;
