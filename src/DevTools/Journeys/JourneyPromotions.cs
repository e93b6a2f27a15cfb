using FBConfig;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Scripting.Actions;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that open, buy and replace promotions.</summary>
internal static class JourneyPromotions
{
    public const int LevelsForOffers = 23;

    extension(Journey journey)
    {
        public PromotionManager Promotions => journey.Resolve<PromotionManager>();

        /// <summary>Whether the map shows the promotion's side button.</summary>
        public bool SeesPromotionButton(string uid) => journey.Sees(ButtonOf(uid));

        /// <summary>Returns the text of the countdown on the promotion's side button.</summary>
        public string ReadPromotionCountdown(string uid) => journey.Read($"{ButtonOf(uid)}/View/Countdown");

        public void TapPromotionButton(string uid) => journey.Tap(ButtonOf(uid) + "/Face");

        /// <summary>Opens a promotion's modal as the named action does, whether the promotion is active or not.</summary>
        public void OpenPromotion(string uid)
        {
            var parameters = new Dictionary<string, string> { ["promotion_uid"] = uid, ["show_inactive"] = "true" };
            journey.Resolve<SimpleActionController>().ExecuteActionAsync("show_promotion", parameters).Forget();
            journey.WaitFor(uid + "_modal");
        }

        /// <summary>Waits until the carousel has turned to a banner, and taps its button.</summary>
        public void TapBanner(string template)
        {
            string button = template + "/BannerButton";
            journey.WaitUntil(() => journey.CanTap(button), $"{template} shows");
            journey.KeepPicture(template);
            journey.Tap(button);
        }

        /// <summary>Puts other rows in the place of the table's.</summary>
        public void ReplacePromotions(params UnifiedPromotionConfigT[] rows) => journey.Promotions.Rebuild(rows);
    }

    private static string ButtonOf(string uid) => "Promotion: " + uid;
}
