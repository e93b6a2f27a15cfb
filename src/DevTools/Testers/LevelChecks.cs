/*
 * Checks the level, booster and lock tables and reports faults through the shared inspection.
 * Names and sort orders are checked over the whole list of levels at once, because a VIP level is
 * judged against the regular level before it; boosters and locks are then checked a row a step.
 * The tie between the two is a rule of the data: a VIP level shares the name and location of its
 * regular level and sorts half a place behind it.
 */
using System.Text.RegularExpressions;
using FBConfig;
using Tilewind.Match3.Model;
using static Tilewind.DevTools.Testers.ConfigInspection;

namespace Tilewind.DevTools.Testers;

/// <summary>The rules for levels, boosters and the locks that levels open.</summary>
internal sealed class LevelChecks(ConfigInspection inspection)
{
    /// <summary>
    /// In a location, regular levels are numbered up to and including this, and higher numbers
    /// belong to VIP levels.
    /// </summary>
    private const int LastRegularNumber = 100;
    /// <summary>
    /// Stands between the location uid and the number, as in "park_zv101".
    /// </summary>
    private const string VipMark = "zv";
    private const string MainLevelPrefix = "level";

    public IEnumerable<CheckStep> TestLevelConfig()
    {
        IDictionary<string, BoosterConfig> boosters = inspection.Table<BoosterConfig>();
        List<ProgressionLevelConfig> levels = [.. inspection.Table<ProgressionLevelConfig>().Select(static pair => pair.Value)];
        Announce("LevelConfig");
        // Both list-wide checks run before the first step is yielded, so they fall within a single
        // frame.
        ValidateLevelsNames(levels);
        ValidateSortOrder(levels);

        foreach (CheckStep step in inspection.Walk<ProgressionLevelConfig>("LevelConfig", CheckBoosters))
            yield return step;

        void CheckBoosters(ProgressionLevelConfig row)
        {
            ProgressionLevelConfigT level = row.UnPack();
            // Either list may be null. A booster that is unknown and stands in both lists is
            // reported twice.
            foreach (string booster in (level.StartupBoosts ?? []).Concat(level.EligibleBoosts ?? []))
                inspection.Forbid(!boosters.ContainsKey(booster), $"Booster {booster} not found in booster config");
        }
    }

    public IEnumerable<CheckStep> TestBoosterConfig() => inspection.Check<BoosterConfig>("BoosterConfig", row =>
    {
        inspection.LookUp(row.Name);
        inspection.Forbid(IsEmpty(row.Thumbnail), $"Thumbnail is not set for BoosterConfig {row.Uid}");
        inspection.LookUp(row.Description);
        // A null name is turned into an empty one, which is reported as undefined instead of
        // making Enum.IsDefined throw. The comparison is case-sensitive.
        inspection.Forbid(
            !Enum.IsDefined(typeof(BoosterItem), row.EnumName ?? ""),
            $"BoosterItem is not defined for string {row.EnumName} on {row.Uid}. The enum is string defined for BoosterConfig");
    });

    /// <summary>
    /// Has its own loop instead of using Walk, because the rules need the row's key and Walk passes
    /// on only the row.
    /// </summary>
    public IEnumerable<CheckStep> TestLockItemConfig()
    {
        IDictionary<string, LockItemConfig> locks = inspection.Table<LockItemConfig>();
        IDictionary<string, ProgressionLevelConfig> levels = inspection.Table<ProgressionLevelConfig>();
        float done = 0;
        foreach ((string uid, LockItemConfig row) in locks)
        {
            // An ItemType of "Booster" with the ConditionType "Match3Level" requires a uid that
            // starts with "booster_match3level", in lower case.
            string prefix = $"{row.ItemType}_{row.ConditionType}".ToLowerInvariant();
            // No arguments and a null first argument both read as empty.
            string argument = row.ArgsLength > 0 ? row.Args(0) ?? "" : "";
            bool needsLevel = row.ConditionType == "Match3Level";
            inspection.Forbid(
                !uid.StartsWith(prefix, StringComparison.Ordinal), $"{uid} expected to have in the beginning {prefix}");
            inspection.Forbid(needsLevel && argument.Length == 0, $"{uid} has empty Args");
            inspection.Forbid(needsLevel && !levels.ContainsKey(argument), $"{uid} has incorrect level uid as arg {argument}");
            inspection.Forbid(row.ConditionType == "Placeable", $"{uid} has incorrect condition type");
            inspection.ReportProgress(++done / locks.Count, "LockItemConfig");
            yield return default;
        }
    }

    /// <summary>
    /// Goes by the mark in the uid, while ValidateLevelsNames goes by number and location.
    /// </summary>
    private static bool IsVip(ProgressionLevelConfig level) => level.Uid.Contains(VipMark, StringComparison.Ordinal);

    private static string MisnamedVip(ProgressionLevelConfig level) =>
        $"VIP level uid {level.Uid} with name {level.Name} should have name of previous actual level";

    // Levels of the main map have no location, and none of them is a VIP level, however high its number.
    private void ValidateLevelsNames(List<ProgressionLevelConfig> levels)
    {
        foreach (ProgressionLevelConfig level in levels)
        {
            // "level42" gives the digits "42" and the number 42. A uid without digits gives the
            // number 0, so it cannot equal the expected uid and is reported.
            string digits = Regex.Match(level.Uid, @"\d+").Value;
            _ = int.TryParse(digits, out int number);
            bool isOnMainMap = IsEmpty(level.LocationUid);
            // Number 101 in the location "park" must have the uid "park_zv101".
            if (number > LastRegularNumber && !isOnMainMap)
            {
                string expected = $"{level.LocationUid}_{VipMark}{number}";
                inspection.Forbid(level.Uid != expected, $"Typo in VIP level {level.Uid}, expected {expected}");
                // A VIP level bears the name of a regular level, so a numeric name above 100 is
                // wrong. A name that is not a number passes here.
                inspection.Forbid(int.TryParse(level.Name, out int name) && name > LastRegularNumber, MisnamedVip(level));
            }
            else
            {
                // On the main map number 250 expects "level250". The number is printed without
                // leading zeros, so "level007" is reported because "level7" is expected.
                string expected = $"{(isOnMainMap ? MainLevelPrefix : level.LocationUid)}{number}";
                inspection.Forbid(level.Uid != expected, $"Typo in level {level.Uid}, expected {expected}");
                inspection.Forbid(digits != level.Name, $"Mismatch of level uid {level.Uid} and its name {level.Name}");
            }
        }
    }

    private void ValidateSortOrder(List<ProgressionLevelConfig> levels)
    {
        // Grouping is by the exact value, and each shared value gives one message that lists its
        // levels, in ascending order.
        foreach (IGrouping<float, string> same in levels.GroupBy(static level => level.SortOrder, static level => level.Uid)
            .Where(static group => group.Count() > 1)
            .OrderBy(static group => group.Key))
        {
            inspection.LogError($"There are multiple levels ({same.Count()}) with the same sort order: {same.Key}. "
                + $"Update LevelConfig! Levels:{string.Join(", ", same)}");
        }

        foreach (ProgressionLevelConfig vip in levels.Where(IsVip))
        {
            // Finds the regular level that the VIP level follows: same name, same location, no VIP
            // mark.
            int index =
                levels.FindIndex(level => level.Name == vip.Name && level.LocationUid == vip.LocationUid && !IsVip(level));
            // Without that level there is no sort order to compare with, so the next rule is
            // skipped.
            if (index < 0)
            {
                inspection.LogError(MisnamedVip(vip));
                continue;
            }

            ProgressionLevelConfig previous = levels[index];
            float expected = previous.SortOrder + 0.5f;
            // Compares to one decimal, which absorbs float noise. After a level at 12 the expected
            // order is 12.5: 12.52 rounds to 125 tenths and passes, 12.6 gives 126 and is
            // reported.
            inspection.Forbid(
                MathF.Round(vip.SortOrder * 10) != MathF.Round(expected * 10),
                $"VIP level uid {vip.Uid} with sort order {vip.SortOrder} expected to have sort order {expected} "
                + $"based on previous level {previous.Uid} with sort order {previous.SortOrder}");
        }
    }
}
