/*
 * Pins the numbers and the layout under which table fields are stored. WriteTable writes a table
 * with one field straight into a numbered slot, without the generated writer, and the generated
 * property of that name then has to return the value. A second test packs a whole form and reads
 * the field offsets from the raw bytes.
 */
using FBConfig;
using Google.FlatBuffers;

namespace Tilewind.Formats.Tests.Tables;

/// <summary>
/// Stored files know a field only by its number. A field that is added, taken out or moved in a schema shifts all that
/// follow it, so the last number or text of a table shows the slip.
/// </summary>
public sealed class SchemaSlotTests
{
    /// <summary>
    /// Each case gives the table, the property, the slot counted from 0 and the value. The type of
    /// the value decides how it is written: 10.5 as a double, 4.5f as a float, 1L &lt;&lt; 40 as a
    /// long that does not fit 32 bits, and a Type as a reference to an empty table. Zero or false
    /// would prove nothing, because the builder leaves out a field that equals its default and the
    /// reader would return that default from any slot.
    /// </summary>
    [Theory]
    [InlineData(typeof(FlatbufferConfig), "GameUpdateConfig", 53, typeof(GameUpdateConfigDict))]
    [InlineData(typeof(FlatbufferConfig), "WebshopConfig", 74, typeof(WebshopConfigDict))]
    [InlineData(typeof(ConfigsManifest), "VersionCode", 2, 120)]
    [InlineData(typeof(SystemConfig), "LocalNotifierTimeOffsetInMinutes", 37, 90)]
    [InlineData(typeof(GameUpdateConfig), "Faq", 9, "text")]
    [InlineData(typeof(HudConfig), "PriorityList", 4, "offer, race")]
    [InlineData(typeof(LocalNotificationsConfig), "ActionParams", 9, "text")]
    [InlineData(typeof(LocalPushNotificationsTimingConfig), "NightShiftOffset", 5, 10.5)]
    [InlineData(typeof(Currency), "Value", 1, 1L << 40)]
    [InlineData(typeof(DayMonthYear), "UseLocalTime", 5, true)]
    [InlineData(typeof(QuestConfig), "Location", 10, "text")]
    [InlineData(typeof(QuestObjectiveConfig), "Uid", 24, "text")]
    [InlineData(typeof(DailyTaskSettingsConfig), "LocalNotifierTimeOffsetInMinutes", 8, 60)]
    [InlineData(typeof(TutorialConfig), "Type", 7, "text")]
    [InlineData(typeof(Phrase), "Specialfx", 7, "text")]
    [InlineData(typeof(SocialConfig), "SocialMetaImageUrl", 21, "text")]
    [InlineData(typeof(GameEventConfig), "BundlesLoadLevelUid", 29, "level20")]
    [InlineData(typeof(GameEventMetaConfig), "MsecsUntilBraincloudDataUpdate", 13, 5000)]
    [InlineData(typeof(CompetitionGameEventConfig), "SpecialType", 15, "Casual")]
    [InlineData(typeof(RaceGameEventConfig), "BundlesLoadLevelUid", 19, "level20")]
    [InlineData(typeof(RaceStageConfig), "RoundCoolDown", 17, 60)]
    [InlineData(typeof(RoyaleGameEventConfig), "BundlesLoadLevelUid", 19, "level20")]
    [InlineData(typeof(TeamEventConfig), "TeamEventType", 12, "TeamVsTeam")]
    [InlineData(typeof(SweepStakesGameEventConfig), "MainProgressBarStayDuration", 8, 4.5f)]
    [InlineData(typeof(DailyTriviaConfig), "AnswerImageUrl", 15, "text")]
    [InlineData(typeof(ChallengeConfig), "SuggestionExpirationHours", 9, 48)]
    [InlineData(typeof(ChallengeTriviaConfig), "IncorrectExplanation", 10, "text")]
    [InlineData(typeof(AssistSystemConfig), "SimulationsToRun", 9, 20)]
    [InlineData(typeof(PlayerSkillConfig), "WinRateThreshold", 10, 60)]
    [InlineData(typeof(ProgressionLevelConfig), "Hash", 29, "text")]
    [InlineData(typeof(UnifiedPromotionConfig), "IapPrefab", 29, "text")]
    [InlineData(typeof(ScenesConfig), "BundlesLoadLevelUid", 13, "level20")]
    [InlineData(typeof(SceneTaskConfig), "TaskTimeOverride", 8, 1.5f)]
    [InlineData(typeof(IAPStoreCategoryConfig), "NumColumns", 9, 2)]
    [InlineData(typeof(IAPStoreMarketItemConfig), "DiscountPriceMultiplier", 24, 2.5)]
    [InlineData(typeof(IAPBasketConfig), "NotificationTitle", 12, "text")]
    [InlineData(typeof(EndlessTreasureConfigItem), "Discount", 5, 25)]
    [InlineData(typeof(OfferConfig), "ExtraReward", 7, "bomb")]
    [InlineData(typeof(GachaConfig), "FixedPrice", 4, true)]
    [InlineData(typeof(AdPlacementConfig), "DescriptionText", 8, "text")]
    [InlineData(typeof(LevelAdsConfig), "MinLevelToShowBoosterAd", 5, "level20")]
    [InlineData(typeof(GiftsConfig), "GiftsWithFriendsIgnoreLastSocialUsage", 15, true)]
    [InlineData(typeof(LevelConfig), "Hash", 44, "text")]
    [InlineData(typeof(LocationConfig), "IsOutGlobeLocation", 22, true)]
    [InlineData(typeof(NewsConfig), "ButtonIconImageUrl", 17, "text")]
    [InlineData(typeof(POIContentConfig), "Column", 14, 3)]
    [InlineData(typeof(TradingCardConfig), "HorizontalFlipvip", 20, true)]
    public void Field_is_read_from_its_slot(Type table, string field, int slot, object value)
    {
        ByteBuffer buffer = WriteTable(slot, value);

        object row = table.GetMethod($"GetRootAs{table.Name}", [typeof(ByteBuffer)])!.Invoke(null, [buffer])!;
        // Reflection boxes a nullable struct as the struct itself or as null, so a sub-table shows
        // its plain type and an absent one gives null.
        object? read = table.GetProperty(field)!.GetValue(row);

        // An empty sub-table has no content to compare, so its presence and type have to do.
        Assert.Equal(value, value is Type ? read?.GetType() : read);
    }

    [Fact]
    public void Wide_fields_are_stored_behind_narrow_ones()
    {
        // No field is left at zero, since an absent one would have no place in the row and show
        // offset 0.
        var form = new LocalPushNotificationsTimingConfigT
        {
            Uid = "default",
            MaxNumberPerDate = 1,
            HoursDropDif = 0.5,
            MaxHour = 21,
            MinHour = 9,
            NightShiftOffset = 10.5,
            SecondsInNotifDay = 86400,
        };
        var builder = new FlatBufferBuilder(256);
        builder.Finish(LocalPushNotificationsTimingConfig.Pack(builder, form).Value);
        ByteBuffer buffer = builder.DataBuffer;

        // The data starts with the distance from there to the root table. The table in turn starts
        // with the distance back to its directory of fields, hence the minus below.
        int row = buffer.Position + buffer.GetInt(buffer.Position);
        int directory = row - buffer.GetInt(row);
        // Entries are two bytes wide, and the first two hold the sizes of directory and table.
        // Slot 0 is therefore entry 2, at byte 4, and slot 6 is entry 8, at byte 16.
        IEnumerable<int> offsets = Enumerable.Range(2, 7).Select(entry => (int)buffer.GetShort(directory + 2 * entry));

        // In slot order. The link to the directory takes bytes 0 to 3, the five narrow fields
        // follow at 4, 8, 12, 16 and 20, and the two doubles, slots 2 and 5, come last at 24 and
        // 32.
        Assert.Equal([4, 8, 24, 12, 16, 32, 20], offsets);
    }

    private static ByteBuffer WriteTable(int slot, object value)
    {
        var builder = new FlatBufferBuilder(256);
        // Strings and sub-tables must be finished before StartTable, as the builder cannot nest
        // one object in another.
        int reference = value switch
        {
            string text => builder.CreateString(text).Value,
            Type => WriteEmptyTable(builder),
            _ => 0,
        };

        // The builder wants the number of slots, not the highest one: slot 53 needs 54, and those
        // below it stay empty.
        builder.StartTable(slot + 1);
        switch (value)
        {
            case int number:
                builder.AddInt(slot, number, 0);
                break;
            case long number:
                builder.AddLong(slot, number, 0);
                break;
            case float number:
                builder.AddFloat(slot, number, 0);
                break;
            case double number:
                builder.AddDouble(slot, number, 0);
                break;
            case bool flag:
                builder.AddBool(slot, flag, false);
                break;
            // Takes strings and sub-tables. A value of a type without a case, such as a short,
            // would also land here with reference 0, which the builder skips, so a new type needs
            // its own case.
            default:
                builder.AddOffset(slot, reference, 0);
                break;
        }

        builder.Finish(builder.EndTable());
        return builder.DataBuffer;
    }

    private static int WriteEmptyTable(FlatBufferBuilder builder)
    {
        builder.StartTable(0);
        return builder.EndTable();
    }
}
