using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.State;
using Tilewind.Ui.Modals;

namespace Tilewind.Player;

// What is counted and worked out.
public partial interface IPlayer
{
    /// <summary>A modal or a marker was seen for the first time.</summary>
    event Action<string> ModalVisited;

    /// <summary>The player has bought something.</summary>
    bool IsPayer { get; }

    /// <summary>The player has bought much.</summary>
    bool IsWhale { get; }

    bool IsSuperWhale { get; }

    int ButlerStreak { get; set; }

    int ButlerWinStreak { get; set; }

    int ButlerLongestWinStreak { get; }

    int LossStreak { get; }

    int WinStreak { get; }

    int LongestWinStreak { get; }

    int FirstTryWinsCount { get; }

    PBBasketData BasketData { get; }

    List<string> InteractedPromotions { get; }

    void AddIAPRecord(string uid, double priceUSD, double timestamp);

    bool HasPurchased(string iapConfigUid);

    bool HasPurchasedAnyOf(string productFamilyUid);

    /// <summary>Brings the coins of an old save to today's prices, once.</summary>
    void UpdateEconomy();

    void SetAssistAfterIap(SystemConfig systemConfig);

    void DecreaseAssistAfterIap();

    void AddNuxStepCompleted(string name);

    bool IsNuxStepCompleted(string name);

    bool IsVisited(string name);

    /// <summary>Notes that the player has seen the modal.</summary>
    void MarkAsVisited(ModalsType modalType);

    void MarkAsVisited(string? name);

    void CompleteTutorialStep(string step);

    bool HasCompletedTutorialStep(string step);

    bool TryGetAdCooldownState(string key, out PlayerAdData adData);

    void SetAdCooldownState(string key, PlayerAdData adData);

    void AddWatchedAd();

    int GetAdsWatched();

    int GetNumberOfSessions();

    /// <summary>Counts the win unless levels were lost before it.</summary>
    void TryIncrementFirstTryWinsCount();

    void ResetLossStreak();

    void IncLossStreak();

    void ResetWinStreak();

    void IncCurrentWinStreak();

    void ResetButlerWinStreak();

    void IncrementCurrentButlerWinStreak(int cachedWinStreak);

    void AddAbTestGroup(string test, string group);

    void RemoveMissingAbTestGroups(Predicate<string> isPresent);

    void RemoveAbTestGroup(string test);

    bool ContainsAbTest(string test);

    string? GetActiveGroupFor(string test);

    bool BelongsToAbTestGroup(string test, string group);

    IEnumerable<(string Test, string Group)> GetActiveAbTestGroups();

    /// <summary>-1 if there was none.</summary>
    double GetLastInteractionTimestamp(string system);

    void UpdateLastInteractionTimestamp(string system, double timestamp);

    int CollectionCardsCount();

    /// <summary>Tokens that are not enough for a card yet.</summary>
    int WildCardTokensCount();

    int WildCardsCount();
}
