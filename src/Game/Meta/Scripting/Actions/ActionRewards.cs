using System.Globalization;
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Reads and pays the amounts of the two reward actions.</summary>
internal static class ActionRewards
{
    private const string AnalyticsCategory = "IAM";

    private static readonly string[] s_rewardKeys =
    [
        "life", "regular", "shovel", "linecrush", "bomb", "lightningstrike", "vertical", "horizontal", "life_inf", "plusone",
        "extra_moves_5",
    ];

    /// <summary>Earns the amounts in one transaction tagged <see cref="TransactionTag.IAM"/>, and returns them.</summary>
    /// <returns>Null when any amount is no <typeparamref name="T"/>. That is logged, and nothing is granted.</returns>
    public static Dictionary<string, T>? TryGrant<T>(IContext context, IReadOnlyDictionary<string, string>? parameters)
        where T : struct, IBinaryInteger<T>
    {
        Dictionary<string, T> amounts = [];
        foreach (string key in s_rewardKeys.Where(parameters.Has))
        {
            if (!T.TryParse(parameters.Find(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out T amount))
            {
                QzvDebug.LogError(LogCat.SimpleAction, $"Reward amount '{parameters.Find(key)}' of {key} is no {typeof(T).Name}");
                return null;
            }

            amounts[key] = amount;
        }

        Transaction transaction = new Transaction()
            .Earn(amounts.ToDictionary(static entry => entry.Key, static entry => long.CreateChecked(entry.Value)))
            .SetAnalyticsData(AnalyticsCategory, "", "")
            .AddTag(TransactionTag.IAM);
        context.Resolve<IWalletManager>().TransactionController.MakeTransaction(transaction);
        return amounts;
    }
}
