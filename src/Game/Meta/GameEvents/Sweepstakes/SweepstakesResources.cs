using Tilewind.App.Logging;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>Finds the sweepstakes' art in its resource pack.</summary>
internal static class SweepstakesResources
{
    extension(IGameEventResourceManager resources)
    {
        /// <param name="what">Names the kind of sprite in the error that is logged if it is missing.</param>
        public async Task<Sprite?> LoadOrLogAsync(GameEventBase gameEvent, string key, string what)
        {
            Sprite? sprite = await resources.GetSpriteAsync(gameEvent.EventResourceId, key);
            if (sprite is null)
                QzvDebug.LogError(LogCat.Resources, $"Couldn't load {what} '{key}' for event {gameEvent.EventResourceId}");

            return sprite;
        }

        /// <param name="number">Counts from 1.</param>
        public Task<Sprite?> LoadMilestoneIconAsync(GameEventBase gameEvent, int number) =>
            resources.LoadOrLogAsync(gameEvent, $"{GameEventResKeys.MilestoneIcon}_{number}", "milestone icon");

        /// <summary>Returns the template of a banner, or null if the event has none of that kind and number.</summary>
        public SceneObject? FindBanner(string eventUid, string kind, int number) =>
            resources.GetGenericAsset<SceneObject>(eventUid, $"{kind}_{number}");
    }
}
