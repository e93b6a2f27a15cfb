/*
 * Supplies the string keys that tie a transaction to the screen that later shows it.
 * TransactionsDeltaPool groups deltas by the exact string, and UIWalletManager takes a group out
 * when called with the same one. Both sides should use the same constant, because a mismatch
 * leaves the amount waiting in the pool.
 */
namespace Tilewind.Meta.Wallet;

/// <summary>Names under which changes of the wallet wait until their screen shows them.</summary>
public static class TransactionTag
{
    /// <summary>
    /// UIWalletManager takes deltas with this tag from the pool without showing them while the HUD
    /// is locked.
    /// </summary>
    public const string LevelReward = "LevelReward";
    public const string IAP = "IAP";
    public const string GoalObjective = "GoalObjective";
    public const string GameEvent = "GameEvent";
    public const string CollectionGameEventReward = "CollectionGameEventReward";
    public const string WeeklyLeaderboard = "WeeklyLeaderboard";
    public const string OutOfMoves = "OutOfMoves";
    public const string Debug = "Debug";
    public const string Lives = "Lives";
    public const string NoMoreLives = "NoMoreLives";
    public const string GachaSpin = "GachaSpin";
    public const string GachaSpin_OutOfMoves = "GachaSpin_OutOfMoves";
    public const string Ad = "Ad";
    public const string BuddyCard = "BuddyCard";
    public const string IAM = "IAM";
    public const string Gift = "Gift";
    public const string DailyTrivia = "DailyTrivia";
    public const string ChallengeTrivia = "ChallengeTrivia";
    public const string Basket = "Basket";
    public const string Promotion = "Promotion";
    public const string EndlessTreasure = "EndlessTreasure";
    public const string AdminGift = "AdminGift";
    public const string Teams = "Teams";
    public const string Collection = "Collection";
    public const string SceneComplete = "SceneComplete";
    /// <summary>
    /// The value has no final s, unlike the constant's name, and the pool matches the value.
    /// </summary>
    public const string DailyTasks = "DailyTask";
    public const string DailyLogin = "DailyLogin";
}
