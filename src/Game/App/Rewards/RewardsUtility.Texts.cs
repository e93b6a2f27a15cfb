using System.Globalization;
using System.Text;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;

namespace Tilewind.App.Rewards;

public static partial class RewardsUtility
{
    /// <summary>The amounts, or null for a text that is no reward. An empty text gives nothing.</summary>
    public static Dictionary<string, int>? RewardStringToDict(string? rewardStr) => RewardStringToDict(rewardStr, out _);

    /// <summary>The same, and the ids in the order of the text.</summary>
    public static Dictionary<string, int>? RewardStringToDict(string? rewardStr, out List<string> ordering)
    {
        ordering = [];
        Dictionary<string, int> rewards = [];
        if (string.IsNullOrEmpty(rewardStr))
            return rewards;

        foreach (string pair in rewardStr.Split(','))
        {
            if (!TryReadPair(pair, rewardStr, out string id, out int amount))
                return null;

            if (!rewards.TryAdd(id, amount))
            {
                QzvDebug.LogError(LogCat.General, $"{id} occurs twice in reward string {rewardStr}");
                return null;
            }

            ordering.Add(id);
        }

        return rewards;
    }

    /// <summary>The sum of all texts; one that is no reward is passed over.</summary>
    public static Dictionary<string, int> RewardStringsToDict(IEnumerable<string> rewardStrs)
    {
        Dictionary<string, int> sum = [];
        foreach (string rewardStr in rewardStrs)
        {
            foreach ((string id, int amount) in RewardStringToDict(rewardStr) ?? [])
                sum.AddSafe(id, amount);
        }

        return sum;
    }

    public static string RewardDictToString(IReadOnlyDictionary<string, int> reward) =>
        string.Join(',', reward.Select(static entry => entry.Key + "=" + entry.Value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>Quotes and braces don't count, so the text may also be a flat JSON object.</summary>
    private static bool TryReadPair(string pair, string rewardStr, out string id, out int amount)
    {
        StringBuilder key = new();
        StringBuilder value = new();
        StringBuilder current = key;
        foreach (char letter in pair)
        {
            if (letter is ':' or '=')
                current = value;
            else if (letter is not ('"' or '\\' or '{' or '}') && !char.IsWhiteSpace(letter))
                current.Append(letter);
        }

        id = key.ToString();
        amount = 0;
        if (key.Length == 0 || value.Length == 0)
        {
            QzvDebug.LogErrorFormat(LogCat.General, "Wrong format for reward string {0}", rewardStr);
            return false;
        }

        if (int.TryParse(value.ToString(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out amount))
            return true;

        QzvDebug.LogErrorFormat(LogCat.General, "Failed to parse {0} to integer", value);
        return false;
    }
}
