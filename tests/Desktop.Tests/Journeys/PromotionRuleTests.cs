/*
 * Checks when promotions start and end, by replacing the promotion rows of a running game with
 * rows made here and reading which uids are active. Row builds a config that ends once its uid
 * counts as interacted, and End brings that about and refreshes the manager. Start sets the clock
 * to noon on a Wednesday, from which the expected dates follow. The country tiers and the former
 * price are tested without a journey.
 */
using System.Globalization;
using Engine.Testing;
using FBConfig;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Promotions.Packs;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>The rules of starting and ending, with rows of the test's own in a running game.</summary>
public class PromotionRuleTests
{
    /// <summary>A Wednesday.</summary>
    private static readonly DateTimeOffset s_noon = new(2030, 1, 2, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// A lower priority number goes first among the exclusive rows. The shared rows wait until no
    /// exclusive one is left, even shared_a with its priority of 0, and then run together.
    /// </summary>
    [Fact]
    public void A_category_runs_one_exclusive_promotion_or_else_all_the_others()
    {
        using Journey journey = Start();
        journey.ReplacePromotions(
            Row("shared_a", priority: 0, allowMultiple: true),
            Row("second", priority: 2),
            Row("shared_b", priority: 9, allowMultiple: true),
            Row("first", priority: 1));

        Assert.Equal(["first"], ActiveIn(journey));
        End(journey, "first");
        Assert.Equal(["second"], ActiveIn(journey));
        End(journey, "second");
        Assert.Equal(["shared_a", "shared_b"], ActiveIn(journey).Order());
    }

    /// <summary>
    /// The results fit a window from the first day named through the last: Monday to Friday holds
    /// Wednesday, though it is not named, while Friday to Monday does not. At +14 hours the device
    /// has Thursday 02:00, and Friday 23:59 there is 09:59 in UTC.
    /// </summary>
    [Theory]
    [InlineData("Monday, Tuesday, friday", 0, true, "2030-01-04 23:59")]
    [InlineData("Friday,Monday", 0, false, "2030-01-07 23:59")]
    [InlineData("Sunday", 0, true, "2030-01-06 23:59")]
    [InlineData("Thursday,Friday", 14, true, "2030-01-04 09:59")]
    [InlineData("Monday,Tuesday", -11, false, "2030-01-09 10:59")]
    public void A_weekly_window_follows_the_clock_of_the_device(string days, int zoneHours, bool isActive, string endInUtc)
    {
        using Journey journey = Start(TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(zoneHours), "test", "test"));
        UnifiedPromotionConfigT row = Row("weekly");
        row.WeeklySchedule = days;

        journey.ReplacePromotions(row);
        // Asks a promotion built from the row itself, so the end can be checked for rows that are
        // not active as well.
        double end = new Promotion(row).GetExpirationTime(journey.Resolve<TimeManager>(), journey.Promotions);

        Assert.Equal(isActive, journey.Promotions.IsActive("weekly"));
        Assert.Equal(endInUtc, end.FromUnixTimeSecondsUtc().ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
    }

    [Fact]
    public void A_duration_counts_from_the_first_start_and_does_not_begin_again()
    {
        using Journey journey = Start();
        UnifiedPromotionConfigT row = Row("hour");
        row.Duration = 3600;
        journey.ReplacePromotions(row);

        journey.MoveClock(TimeSpan.FromMinutes(59));
        // Replacing the rows after 59 minutes must not start a new hour: at 61 minutes the
        // promotion has to be gone.
        journey.ReplacePromotions(row);
        Assert.Equal(["hour"], ActiveIn(journey));

        journey.MoveClock(TimeSpan.FromMinutes(2));
        journey.ReplacePromotions(row);
        Assert.Empty(ActiveIn(journey));
    }

    [Fact]
    public void Faulty_rows_are_logged_and_left_out_while_the_others_run()
    {
        using Journey journey = Start();
        journey.AllowError("is left out");
        journey.AllowError("Exception while processing promotions");
        Action<UnifiedPromotionConfigT>[] faults =
        [
            static row => row.EndCondition = "player.Nothing >",
            static row => row.HudPrefab = "no_such_template",
            static row => row.HudActions = [new ActionItemT { Action = "no_such_action" }],
            static row => row.HudActions =
                [new ActionItemT { Action = "purchase_item", Params = [new() { Key = "store_item_uid", Value = "none" }] }],
            static row => row.StartTime = new DayMonthYearT { Year = 2020, Month = 2, Day = 30 },
            static row => row.CategoryParams = null,
        ];
        UnifiedPromotionConfigT[] rows = [.. faults.Select(static (_, index) => Row($"faulty_{index}"))];
        foreach ((Action<UnifiedPromotionConfigT> spoil, UnifiedPromotionConfigT row) in faults.Zip(rows))
            spoil(row);

        // The sound row ranks behind the faulty ones, which are exclusive with priority 0, so it
        // runs only if they are left out. The extra refresh must not log the six errors again.
        journey.ReplacePromotions([.. rows, Row("sound", priority: 5)]);
        journey.Promotions.Refresh();

        Assert.Equal(["sound"], ActiveIn(journey));
        Assert.Equal(faults.Length, journey.Stage.Errors.Count(static error => error.Contains("faulty_")));
    }

    /// <summary>
    /// Countries may be parted by commas or semicolons, and the fallback tier is found by its lack
    /// of countries, not by its place.
    /// </summary>
    [Theory]
    [InlineData("de", "europe")]
    [InlineData("gb", "english")]
    [InlineData("br", "rest")]
    [InlineData("", "rest")]
    public void A_country_that_no_tier_lists_is_in_the_one_without_countries(string country, string tier)
    {
        var tiers = new CountryTiers(
        [
            new() { Uid = "b", TierTag = "europe", Countries = "de,fr" },
            new() { Uid = "a", TierTag = "rest" },
            new() { Uid = "c", TierTag = "english", Countries = "us;gb" },
        ]);

        Assert.Equal(tier, tiers.GetCountryTier(country));
    }

    /// <summary>
    /// 3.99 times 1.5 is 5.985, which is cut to 5.98. A multiplier of 1 or an unknown currency
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData(1.5, "USD", "5.98")]
    [InlineData(1, "USD", null)]
    [InlineData(1.5, "???", null)]
    public void The_former_price_is_cut_to_cents(double multiplier, string currency, string? digits)
    {
        using var stage = new TestStage();

        string? price = ProductLabels.FormatFormerPrice(3.99m, multiplier, currency);

        Assert.Equal(digits, price?.Trim('U', 'S', '$'));
    }

    private static Journey Start(TimeZoneInfo? zone = null)
    {
        var journey = new Journey(new JourneyStart { LevelsWon = 5, Date = s_noon, Zone = zone });
        journey.ClosePopups();
        return journey;
    }

    private static UnifiedPromotionConfigT Row(string uid, int priority = 0, bool allowMultiple = false) => new()
    {
        Uid = uid,
        CategoryParams = new CategoryParamsT { Category = "offers", Priority = priority, AllowMultiple = allowMultiple },
        EndCondition = $"promotion:IsPromotionInteracted('{uid}')",
    };

    private static IEnumerable<string> ActiveIn(Journey journey) => journey.Promotions.ActivePromotions.Keys;

    /// <summary>
    /// Marking the uid as interacted meets the end condition that Row sets; the refresh makes the
    /// manager act on it.
    /// </summary>
    private static void End(Journey journey, string uid)
    {
        journey.Promotions.InteractedPromotions.Add(uid);
        journey.Promotions.Refresh();
    }
}
