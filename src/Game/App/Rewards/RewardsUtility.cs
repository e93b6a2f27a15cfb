using System.Globalization;
using System.Text;
using Tilewind.App.Logging;

namespace Tilewind.App.Rewards;

/// <summary>Rewards as short texts, such as "coins=100,lives=1", and as amounts by name.</summary>
public static partial class RewardsUtility
{
    private const string Ignored = "\"\\{}";

    /// <summary>The amounts of a text, or null for one that is malformed.</summary>
    public static Dictionary<string, int>? RewardStringToDict(string? rewardStr)
    {
        Dictionary<string, int> rewards = [];
        if (string.IsNullOrEmpty(rewardStr))
            return rewards;

        foreach (string pair in RemoveIgnored(rewardStr).Split(','))
        {
            int separator = pair.IndexOfAny([':', '=']);
            string key = separator < 0 ? pair : pair[..separator];
            string value = separator < 0 ? "" : pair[separator..].Replace(":", "").Replace("=", "");

            if (key.Length == 0 || value.Length == 0)
            {
                QzvDebug.LogError(LogCat.General, $"Wrong format for reward string {rewardStr}");
                return null;
            }

            if (!int.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int amount))
            {
                QzvDebug.LogError(LogCat.General, $"Failed to parse {value} to integer");
                return null;
            }

            if (!rewards.TryAdd(key, amount))
                return null;
        }

        return rewards;
    }

    private static string RemoveIgnored(string text)
    {
        StringBuilder rest = new(text.Length);
        foreach (char character in text)
        {
            if (!char.IsWhiteSpace(character) && !Ignored.Contains(character))
                rest.Append(character);
        }

        return rest.ToString();
    }
}
