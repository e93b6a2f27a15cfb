using System.Globalization;

namespace Tilewind.LocalServer.Players;

/// <summary>One computer player, who wins levels in two short sittings a day, at a human pace. Times are Unix seconds.</summary>
public readonly record struct ComputerPlayer(Population Population, int Number)
{
    private const double SecondsPerDay = 86400;
    private const double SecondsPerYear = 365 * SecondsPerDay;
    private const int SittingsPerDay = 2;
    private const double SecondsPerWin = 300;
    private const double LeastWinsPerDay = 0.7;
    private const double MostWinsPerDay = 11;

    /// <summary>The computer players began in the two years before 2024.</summary>
    private const double LatestInstallDate = 1_704_067_200;

    private enum Trait : ulong
    {
        Id,
        Home,
        Name,
        NameEnding,
        Avatar,
        Pace,
        Hour,
        Sitting,
        Progress,
        Install,
        Skill,
        Kindness,
    }

    /// <summary>The profile id, in the format by which the client recognises computer players.</summary>
    public string Id
    {
        get
        {
            string d = Roll(Trait.Id).ToString("x16", CultureInfo.InvariantCulture);
            ulong digits = (ulong)Number ^ Population.NumberMask;
            return $"{d[..6]}b{d[6]}-{d[7..9]}b{d[9]}-{d[10]}b{d[11]}-{d[12]}b{d[13]}-{digits:x10}b{d[14]}";
        }
    }

    public string Name => PlayerNames.Compose(Country, Roll(Trait.Name), Roll(Trait.NameEnding));

    /// <summary>A two-letter code.</summary>
    public string Country => PlayerNames.Countries[(int)(Roll(Trait.Home) % (ulong)PlayerNames.Countries.Count)];

    /// <summary>The name of a built-in avatar.</summary>
    public string Avatar => PlayerNames.ChooseAvatar(Roll(Trait.Name), Roll(Trait.Avatar));

    /// <summary>The average wins per day. Half the players stay below 3.3, and one in ten is above 9.</summary>
    public double WinsPerDay => LeastWinsPerDay + ((MostWinsPerDay - LeastWinsPerDay) * Math.Pow(Share(Trait.Pace), 2));

    private double InstallDate => Math.Floor(LatestInstallDate - (2 * SecondsPerYear * Share(Trait.Install)));

    /// <summary>The levels won from the start up to the end. It never falls as the end moves on.</summary>
    public int Wins(double start, double end) => WinTimes(start, end).Count();

    /// <summary>Returns the times of the player's wins between start and end, in order.</summary>
    public IEnumerable<double> WinTimes(double start, double end)
    {
        const double slotSeconds = SecondsPerDay / SittingsPerDay;
        double shift = Share(Trait.Hour) * slotSeconds;
        double winsPerSitting = WinsPerDay / SittingsPerDay;
        for (long slot = (long)Math.Floor((start - shift) / slotSeconds); (slot * slotSeconds) + shift <= end; slot++)
        {
            // A sitting begins in the first half of its slot and is over well before the next slot.
            double begin = shift + (slotSeconds * (slot + (Share(Trait.Sitting, slot) / 2)));
            double wins = (winsPerSitting * (0.4 + (1.2 * Share(Trait.Sitting, slot, 1)))) + Share(Trait.Sitting, slot, 2);
            for (int win = 0; win < (int)wins; win++)
            {
                double time = begin + (SecondsPerWin * (win + Share(Trait.Sitting, slot, 3 + win)));
                if (time >= start && time <= end)
                    yield return time;
            }
        }
    }

    /// <summary>The highest level passed, which exists and never falls. Keener players tend to be further on.</summary>
    public int Level(double now, int levelCount)
    {
        // A few players of each leaderboard win a level every day, and the best have won all of them.
        double years = Math.Max(0, now - InstallDate) / SecondsPerYear;
        double reach = 0.1 + (0.4 * Share(Trait.Pace)) + (0.4 * Share(Trait.Progress)) + (0.08 * years);
        return Math.Clamp((int)Math.Ceiling(levelCount * reach), 1, levelCount);
    }

    public PublicPlayer Describe(double now, int levelCount)
    {
        const int levelsPerScene = 20;
        double longAgo = now - (7 * SecondsPerDay);
        int level = Level(now, levelCount);
        var summary = new PlayerSummary
        {
            Uid = Id,
            HighestPassedLevelId = $"level{level}",
            Trophies = level,
            Country = Country,
            LastActivityTimestamp = (long)WinTimes(longAgo, now).LastOrDefault(longAgo),
            InstallDate = Math.Min(InstallDate, Math.Floor(longAgo)),
            FirstTryWins = (int)(level * (0.4 + (0.4 * Share(Trait.Skill)))),
            HelpCount = (int)(level * Share(Trait.Kindness)),
            HelpsReceived = (int)(level * Share(Trait.Kindness, 1)),
            ScenesCompleted = level / levelsPerScene,
            SetsCompleted = (int)(level * Share(Trait.Skill, 1)) / levelsPerScene,
            LeaguesWon = (int)(level * Share(Trait.Skill, 2)) / levelsPerScene,
            IsBot = true,
        };
        return new PublicPlayer(summary.Uid, Name, Avatar, summary);
    }

    private ulong Roll(Trait trait) => Population.Roll((ulong)Number, (ulong)trait);

    private double Share(Trait trait, long first = 0, long second = 0) =>
        Population.Share((ulong)Number, (ulong)trait, unchecked((ulong)first), unchecked((ulong)second));
}
