using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Lives;
using Tilewind.Player;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Everything that a player owns or is due, by its place in the save.</summary>
internal sealed partial class Holdings
{
    /// <summary>Ends of free time differ by as much as a restart takes.</summary>
    private const double ToleranceSeconds = 300;

    private const double FirstTimestamp = 1e9;

    private readonly SortedDictionary<string, string> _values = new(StringComparer.Ordinal);

    public Holdings(Journey journey)
    {
        PBPlayer player = journey.Player.PlayerDO;
        Flatten("", JsonSerializer.SerializeToNode(player));
        foreach ((string currency, PBWalletCurrency? sums) in player.Wallet?.WalletCurrency ?? [])
            _values[$"balance of {currency}"] = $"{sums!.Bought + sums.Earned - sums.Spent}";

        int cards = player.CollectionCards?.Values.Sum(static cards => cards?.Sum(static card => card.Amount) ?? 0) ?? 0;

        // Without a life to wait for, it is only the time when the last one came.
        if (journey.Resolve<ILivesManager>().HasMaxLives)
            _values.Remove(nameof(PBPlayer.NextLifeTimestamp));

        _values["is in a team"] = $"{journey.Resolve<IAccountManager>().IsInTeam}";
        _values["cards and tokens"] = $"{cards + player.WildCardTokenAmount}";
    }

    /// <summary>Names each value that differs, with this and the other one.</summary>
    /// <param name="other">What the player should own.</param>
    /// <param name="comparesTimes">False if something may have begun or ended at another time.</param>
    public List<string> CompareTo(Holdings other, bool comparesTimes) =>
    [
        .. _values.Keys.Union(other._values.Keys).Order(StringComparer.Ordinal)
            .Where(name => !AreAlike(_values.GetValueOrDefault(name), other._values.GetValueOrDefault(name), comparesTimes))
            .Select(name => $"{name} {_values.GetValueOrDefault(name, "-")} "
                + $"instead of {other._values.GetValueOrDefault(name, "-")}"),
    ];

    public override string ToString() => string.Concat(_values.Select(static pair => $"{pair.Key} {pair.Value}\n"));

    private static bool AreAlike(string? one, string? other, bool comparesTimes) => one == other
        || (double.TryParse(one, CultureInfo.InvariantCulture, out double first)
            && double.TryParse(other, CultureInfo.InvariantCulture, out double second)
            && first > FirstTimestamp && second > FirstTimestamp
            && (!comparesTimes || Math.Abs(first - second) < ToleranceSeconds));

    /// <summary>
    /// What is not owned: statistics, what was seen, ids, the sums that the balances are made of, and what only steers the
    /// difficulty, which is booked when a level ends and so misses an attempt that was cut off.
    /// </summary>
    [GeneratedRegex("SaveTime|SaveNumber|^Stats|^Wallet|^CollectionCards|TransactionId|Tutorial|CurrentNux|NumTimesPlayed"
        + "|LastInteraction|Version|^ActiveAb|LastVisit|LastShown|LastSeen|PrevShown|GetStreamAuth|LastLevelPlayed"
        + "|SkillModifier|LossStreak|LevelOutcomeStreaks|DisplayCount|SessionNumber|NotificationsDictionary|WildCardToken"
        + "|IsNewStateSeen|LastAppliedGift|ChallengeTriviaCache|CurrentTeamScore|LastTasksTypesPicked|TaskUid|SeenTimes")]
    private static partial Regex Ignored();

    private void Flatten(string name, JsonNode? node)
    {
        switch (node)
        {
            case JsonObject map:
                foreach ((string key, JsonNode? value) in map)
                    Flatten(name.Length == 0 ? key : $"{name}.{key}", value);

                break;
            case JsonArray list:
                for (int i = 0; i < list.Count; i++)
                {
                    string id = list[i] is JsonObject item ? $"{item["Id"] ?? item["Uid"] ?? item["TaskUid"] ?? i}" : $"{i}";
                    Flatten($"{name}[{id}]", list[i]);
                }

                break;
            case not null when node.ToJsonString() is not ("0" or "false" or "\"\"") and var text && !Ignored().IsMatch(name):
                _values[name] = text;
                break;
        }
    }
}
