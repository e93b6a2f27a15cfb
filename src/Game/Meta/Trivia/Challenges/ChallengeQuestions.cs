using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Chooses the question of a challenge's round, which is about the opponent's country, and loads its pictures.</summary>
public sealed class ChallengeQuestions(IContext context, ChallengeSave save, ChallengeLocations locations)
{
    private const string UidPrefix = "trivia_uid";
    private const int MostDigitsOfOldUid = 3;

    private readonly Queue<TriviaImagesLoader> _triviaImagesLoadersPool = [];
    private readonly Dictionary<string, TriviaImagesLoader> _triviaImagesLoaderByTriviaUid = [];
    private Dictionary<string, ChallengeTriviaConfig> _byUid = [];

    /// <summary>The questions by country code, or by region id for those about a whole region.</summary>
    private Dictionary<string, ChallengeTriviaConfig[]> _byCountry = [];

    /// <summary>The questions about the single countries of each region.</summary>
    private Dictionary<string, ChallengeTriviaConfig[]> _byGroup = [];

    private Dictionary<string, int> SeenTimes => save.Player.ChallengeTriviaSeenTimes;

    /// <summary>Converts a question id with up to three digits to the form with four.</summary>
    public static bool TryMigrateUidFormat(string uid, out string newUid)
    {
        newUid = uid;
        if (uid.Length - UidPrefix.Length is < 0 or > MostDigitsOfOldUid
            || !int.TryParse(uid.AsSpan(UidPrefix.Length), CultureInfo.InvariantCulture, out int number))
            return false;

        newUid = string.Format(CultureInfo.InvariantCulture, "{0}{1:D4}", UidPrefix, number);
        return true;
    }

    /// <summary>Indexes the rows. The locations must have been set up before.</summary>
    public void Setup(ICollection<ChallengeTriviaConfig> rows)
    {
        _byUid = rows.ToDictionary(static row => row.Uid!);
        _byCountry = Index(static row => row.Country ?? "");
        _byGroup = Index(row => locations.Find(row.Country)?.GroupUid);

        Dictionary<string, ChallengeTriviaConfig[]> Index(Func<ChallengeTriviaConfig, string?> keyOf) => rows
            .GroupBy(keyOf)
            .Where(static group => group.Key is not null)
            .ToDictionary(static group => group.Key!, static group => group.ToArray());
    }

    /// <summary>Returns the saved choices for a challenge, which are made empty on first use.</summary>
    public PBChallengeTriviaCache GetTriviaCache(string challengeId) =>
        save.State.ChallengeTriviaCache.GetValueOrDefault(challengeId)
        ?? (save.State.ChallengeTriviaCache[challengeId] =
            new() { KnownForIndex = -1, LastCachedRound = -1, CachedTriviaUid = "" });

    /// <summary>Finds the question of a round, which stays the same once chosen, and starts loading its pictures.</summary>
    public bool TryToUpdateTriviaCache(string challengeId, int roundNumber, string countryCode, out TriviaData trivia)
    {
        trivia = default;
        PBChallengeTriviaCache cache = GetTriviaCache(challengeId);
        if (cache.LastCachedRound < roundNumber
            || !_byUid.TryGetValue(cache.CachedTriviaUid ?? "", out ChallengeTriviaConfig row))
        {
            cache.LastCachedRound = roundNumber;
            if (GetTrivia(countryCode) is not { } chosen)
                return false;

            (row, cache.CachedTriviaUid) = (chosen, chosen.Uid);
        }

        trivia = new TriviaData(row);
        GetOrCreateTriviaImagesLoader(trivia);
        return true;
    }

    /// <summary>Picks one of the country's questions that the player has seen least. Null if there are no questions.</summary>
    public ChallengeTriviaConfig? GetTrivia(string countryCode)
    {
        if (FindQuestions(countryCode) is not { } questions)
        {
            QzvDebug.LogError(
                LogCat.Config, $"Couldn't find any trivia questions for country: {countryCode}, probably config is empty");
            return null;
        }

        foreach (ChallengeTriviaConfig question in questions)
            SeenTimes.TryAdd(question.Uid!, 0);

        int fewest = questions.Min(question => SeenTimes[question.Uid!]);
        ChallengeTriviaConfig[] leastSeen = Array.FindAll(questions, question => SeenTimes[question.Uid!] == fewest);
        return leastSeen[RandomSeeds.Next(leastSeen.Length)];
    }

    public void CountAsSeen(TriviaData trivia) => SeenTimes[trivia.Uid!] = SeenTimes.GetValueOrDefault(trivia.Uid!) + 1;

    public TriviaImagesLoader GetOrCreateTriviaImagesLoader(TriviaData trivia)
    {
        if (_triviaImagesLoaderByTriviaUid.TryGetValue(trivia.Uid!, out TriviaImagesLoader? loader))
            return loader;

        if (!_triviaImagesLoadersPool.TryDequeue(out loader))
        {
            loader = new TriviaImagesLoader();
            loader.Init(context);
        }

        _triviaImagesLoaderByTriviaUid[trivia.Uid!] = loader;
        loader.TryToLoadImagesFor(trivia);
        return loader;
    }

    public void ReleaseTriviaImagesLoader(string? triviaUid)
    {
        if (!_triviaImagesLoaderByTriviaUid.Remove(triviaUid ?? "", out TriviaImagesLoader? loader))
            return;

        loader.Reset();
        _triviaImagesLoadersPool.Enqueue(loader);
    }

    public void ReleaseAllTriviaImagesLoaders()
    {
        foreach (string uid in _triviaImagesLoaderByTriviaUid.Keys)
            ReleaseTriviaImagesLoader(uid);
    }

    /// <summary>Brings the question ids of an older save into the form that the table has.</summary>
    public void MigrateCachedTriviaUids()
    {
        foreach (PBChallengeTriviaCache? cache in save.State.ChallengeTriviaCache.Values)
        {
            if (cache?.CachedTriviaUid is not { } uid || !TryMigrateUidFormat(uid, out string newUid))
                continue;

            cache.CachedTriviaUid = newUid;
            save.Save();
        }

        foreach ((string uid, int times) in SeenTimes.ToArray())
        {
            if (!TryMigrateUidFormat(uid, out string newUid))
                continue;

            SeenTimes.Remove(uid);
            SeenTimes[newUid] = times;
            save.Save();
        }
    }

    /// <summary>Tries the country, its region as a whole, the region's countries, and last any country.</summary>
    private ChallengeTriviaConfig[]? FindQuestions(string countryCode)
    {
        if (_byCountry.TryGetValue(countryCode, out ChallengeTriviaConfig[]? questions))
            return questions;

        string group = locations.GetGroup(countryCode);
        if (_byCountry.TryGetValue(group, out questions))
            return questions;

        string message = $"Couldn't find any trivia question neither for country: {countryCode}, not for group: {group}";
        QzvDebug.LogError(LogCat.Config, message);
        if (_byGroup.TryGetValue(group, out questions))
            return questions;

        QzvDebug.LogError(LogCat.Config, message + ", nor for any country within same group");
        return _byCountry.Count == 0 ? null : _byCountry.Values.ElementAt(RandomSeeds.Next(_byCountry.Count));
    }
}
