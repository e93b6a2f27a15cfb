using Tilewind.Services.Ads;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that concern rewarded videos.</summary>
internal static class JourneyVideos
{
    extension(Journey journey)
    {
        /// <summary>Waits for the clip that a tap has started, and lets it play to its end.</summary>
        public void WatchVideo()
        {
            journey.WaitFor<RewardedClip>();
            journey.WaitUntil(static () => Sight.Find<RewardedClip>() is null, "the video is over");
        }
    }
}
