using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Wallet;
using Tilewind.Meta.Wallet.Flights;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame of the harbour while five currencies fly. It fails if a warm pool makes an icon.</summary>
public sealed class RewardFlightFrame : IBenchmark
{
    private const int Rewards = 30;

    private static readonly Dictionary<string, int> s_reward =
        new() { ["regular"] = 500, ["life"] = 3, ["hard"] = 2, ["bomb"] = 2, ["shovel"] = 1 };

    public string Name => "reward-flight-frame-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        UIWalletManager wallet = journey.WaitFor<UIWalletManager>();

        // Flight times are random, so the pool has seen its largest demand only after a few rewards.
        for (int i = 0; i < 3; i++)
            Fly(journey, wallet);

        int icons = CountIcons(wallet);
        double milliseconds = Enumerable.Range(0, isShort ? 1 : Rewards).Min(_ => Fly(journey, wallet));
        return CountIcons(wallet) == icons
            ? milliseconds
            : throw new InvalidOperationException($"The pool grew from {icons} to {CountIcons(wallet)} icons");
    }

    private static int CountIcons(UIWalletManager wallet) =>
        wallet.SceneObject.GetAllInChildren<GenericFlyingCurrencyItem>(includeInactive: true).Count;

    /// <summary>Returns the milliseconds that a frame of the flight took on average.</summary>
    private static double Fly(Journey journey, UIWalletManager wallet)
    {
        journey.Resolve<IWalletManager>().TransactionController
            .MakeOnlyVisualTransaction(new Transaction().Earn(s_reward).AddTag(TransactionTag.Debug));
        long start = Stopwatch.GetTimestamp();
        int firstFrame = journey.Stage.Loop.Frame;
        wallet.VisualizeAllTransactionsWithTag(TransactionTag.Debug);
        journey.Stage.StepUntil(() => !wallet.IsVisualizing);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / (journey.Stage.Loop.Frame - firstFrame);
    }
}
