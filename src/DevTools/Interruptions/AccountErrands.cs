/*
 * Lists errands in which the player signs in, signs out, changes the account or resets it, with
 * coins bought before that step. The walks are sums of delegates, which run from left to right on
 * the same journey, so the order of the terms is the order of the player's steps. Prepare brings
 * about the account state that a walk starts from.
 */
using Engine.Devices;
using Tilewind.DevTools.Journeys;
using Tilewind.Player.Login;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Changes of who plays. Whoever leaves has bought something, which nobody else may get.</summary>
internal static class AccountErrands
{
    private const string Account = "Robin";
    private const string Coins = "com.kitewren.qp.regular.coins1";

    private static readonly JourneyStart s_start = new() { LevelsWon = 12, BeginsOnMap = true };

    private static readonly Action<Journey> s_buyCoins = static journey =>
    {
        // Read before the purchase, because the wait compares with it. Read later, it could
        // already include the coins, and the wait would find no increase.
        long coins = journey.Coins;
        AppStore.Current.Checkout = null;
        AppStore.Current.Purchase(Coins);
        journey.WaitUntil(() => journey.Coins > coins, "the coins are granted");
        journey.Run(1);
    };

    private static readonly Action<Journey> s_signIn = static journey => journey.SignIn(AccountType.Google, Account);
    private static readonly Action<Journey> s_earn = static journey => journey.Earn(new() { ["regular"] = 70 });

    private static readonly Errand.Alternative s_stayed = new("The player has bought something, and stays.", s_buyCoins);

    public static IEnumerable<Errand> All =>
    [
        new("sign in", s_start, s_buyCoins + s_signIn + s_earn)
        {
            // Covers an interruption between the purchase and the change of account: the coins are
            // there, but the player is still the same.
            Alternatives = [s_stayed],
            FillsDisk = true,
        },
        new("sign out", s_start, s_buyCoins + SignOut)
        {
            Prepare = s_signIn,
            Alternatives = [s_stayed],
            FillsDisk = true,
        },
        new("change", s_start, s_buyCoins + ChangeAccount + s_earn)
        {
            Prepare = s_signIn + SignOut + (static journey => journey.WinLevels()),
            Alternatives =
            [
                s_stayed,
                new("The next player has not earned anything yet.", s_buyCoins + ChangeAccount),
            ],
            FillsDisk = true,
        },
        new("reset", s_start, static journey =>
        {
            journey.OpenSettings();
            journey.Tap("ResetAccountButton");
            journey.TapAndRestart("OkButton");
        })
        {
            Prepare = s_signIn + s_buyCoins,
            FillsDisk = true,
        },
    ];

    private static void SignOut(Journey journey)
    {
        journey.OpenSettings();
        journey.Tap("SaveProgressButton");
        journey.Tap("LogoutButton");
        journey.TapAndRestart("OkButton");
    }

    /// <summary>
    /// Expects a signed-out player and an account that has been used before. The Prepare of its
    /// errand sees to both by signing in, signing out and then winning levels.
    /// </summary>
    private static void ChangeAccount(Journey journey)
    {
        journey.OpenSignIn(AccountType.Google);
        journey.Tap(Account);
        journey.TapAndRestart("OkButton");
    }
}
