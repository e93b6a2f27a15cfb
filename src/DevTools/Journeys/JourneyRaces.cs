using System.Numerics;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Features.Racing;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Races.Standings;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> through the races.</summary>
internal static class JourneyRaces
{
    public const string Regatta = "worldrace";
    public const string StreakRace = "foodcarnival";
    public const string Rush = "discorush";

    /// <summary>A progress at which all three races are open.</summary>
    public const int LevelsForRaces = 62;

    private static readonly DateTimeOffset s_sundayNoon = new(2024, 5, 5, 12, 0, 0, TimeSpan.Zero);

    public static JourneyStart StartOn(DayOfWeek day, int levelsWon = LevelsForRaces) =>
        new() { LevelsWon = levelsWon, Date = s_sundayNoon.AddDays((int)day) };

    extension(Journey journey)
    {
        public IRaceEventManager Races => journey.Resolve<IRaceEventManager>();

        public RaceEvent Race(string uid) => journey.Races.GetAllEvents().Single(race => race.Uid == uid);

        /// <summary>The player's entry on the stand-in; null while the player is in no group of the race.</summary>
        public RaceEntry? RaceOnServer(string uid) =>
            journey.Server.Run(world => world.Feature<Races>().Find(world.Feature<Accounts>().All.First().Id, uid));

        /// <summary>Taps a race's side button, which opens its intro or its standings.</summary>
        public void TapRaceButton(string uid)
        {
            journey.WaitForSignIn();
            journey.ClosePopups();
            journey.WaitUntil(() => FindButton(uid) is not null, $"the button of {uid} shows");
            journey.Tap(FindButton(uid)!._actionButton);
        }

        /// <summary>Starts the race whose intro is opening, and waits for its standings.</summary>
        public void AcceptRace()
        {
            journey.WaitForModal(ModalsType.GenericInfoModal);
            journey.Tap("ActionButton");
            journey.WaitUntil(
                () =>
                {
                    journey.TapAwayReward();
                    return Sight.FindAll<RacerRowView>().Any();
                },
                "the standings show");
        }

        /// <summary>Joins a race by its side button. Ends on the map.</summary>
        public void JoinRace(string uid)
        {
            journey.TapRaceButton(uid);
            journey.AcceptRace();
            journey.ClosePopups();
        }

        /// <summary>Claims the prize in the standings that are opening, and goes through the reward modal.</summary>
        public void ClaimRacePrize()
        {
            journey.Tap("Standings/Claim");
            journey.WaitForModal(ModalsType.CurrenciesRewardModal);
            journey.WaitUntil(() => !journey.TapAwayReward(), "the prize is taken");
        }

        /// <returns>False if no reward is showing.</returns>
        private bool TapAwayReward()
        {
            if (!journey.Modals.IsShowingOrQueued(ModalsType.CurrenciesRewardModal))
                return false;

            journey.Stage.Tap(new Vector2(GameScreen.Size.X / 2, GameScreen.Size.Y / 8));
            journey.Run(0.5);
            return true;
        }
    }

    private static RaceEventHud? FindButton(string uid) =>
        Sight.FindAll<RaceEventHud>().FirstOrDefault(button => button.IsShown && button._raceEventUid == uid);
}
