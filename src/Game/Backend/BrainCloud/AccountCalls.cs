using Tilewind.App.Constants;
using Tilewind.Backend.Records.Account;
using Tilewind.Player;

namespace Tilewind.Backend.BrainCloud;

/// <summary>The backend calls for the player's progress, configuration overrides, deep links and the help desk.</summary>
public static class AccountCalls
{
    extension(BrainCloudManager manager)
    {
        /// <summary>Uploads the save, and the profile when it has changed. Fails at once when nobody is signed in.</summary>
        /// <param name="gameData">Base64 of the deflated save; null to upload the profile alone.</param>
        public void SaveProgress(
            PlayerProgress progress, Profile profile, string? gameData, Action<BCSaveProgressResponse>? success, Action? failure)
        {
            if (!manager.RequireSession(failure))
                return;

            var input = new BCPlayerProgress(new(progress, gameData), profile.IsDirty ? profile.Serialize() : null);
            manager.RunScript("/progress/SaveProgress", input, success, failure);
        }

        /// <summary>
        /// Deletes the account. It succeeds only when the script did, since the caller then wipes the local game.
        /// </summary>
        public void DeleteProgression(Action? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                manager.RunScript("DeleteProgress", new { }, success, failure);
        }

        /// <summary>
        /// Wipes the progress. It succeeds only when the script did, since the caller then wipes the local game.
        /// </summary>
        public void ResetProgression(Action? success, Action? failure)
        {
            if (manager.RequireSession(failure))
                manager.RunScript("ResetProgress", new { }, success, failure);
        }

        /// <summary>Fetches the configuration overrides that operators keep.</summary>
        public void LoadConfigs(Action<BCLoadConfigs>? success, Action? failure) =>
            manager.Wrapper.RunScript<BCLoadConfigsResponse>(
                "/configs/LoadConfigs", "", reply => success?.Invoke(reply.Response!.Data), failure);

        public void ConsumeDeeplink(string? linkUid, Action<BCConsumeLinkResponse>? success, Action? failure) =>
            manager.RunScript("/deeplinks/ConsumeLink", new BCConsumeLinkData(linkUid), success, failure);

        public void IsLinkValid(string? linkUid, Action<BCIsValidLinkResponse>? success, Action? failure)
        {
            manager.RunScript<BCIsValidLinkResponse>("/deeplinks/IsLinkValid", new BCConsumeLinkData(linkUid), OnReply, failure);

            void OnReply(BCIsValidLinkResponse reply)
            {
                if (AppDefinesConverter.QzvDebugBuild && BrainCloudManager.DebugIgnoreDeeplinkValidation)
                    reply.Response!.LinkStatus = SocialLinkStatus.Success;

                success?.Invoke(reply);
            }
        }

        public void RegisterDeeplink(string? url, string? deepLink, Action<BCConsumeLinkResponse>? success, Action? failure) =>
            manager.RunScript("/deeplinks/RegisterLink", new BCRegisterLinkData(url, deepLink), success, failure);

        public void RequestJwtForZendesk(Profile profile, Action<BCZendeskJwtResponse>? success, Action? failure) =>
            manager.RunScript(
                "ZendeskAuthenticate", new BCZendeskJwtTokenEntity(profile.Uid, profile.DisplayName, null), success, failure);

        /// <summary>Does nothing in a release build.</summary>
        public void DebugAddCurrency(string currencyUid, long amount, bool reset)
        {
            var input = new BCDebugSetCurrencyData([new BCDebugCurrencyInfo(currencyUid, amount, reset)]);
            if (AppDefinesConverter.QzvDebugBuild)
                manager.RunScript("/debug/SetCurrency", input, null, null);
        }

        /// <summary>Makes the backend drop the session, so that the next call fails with a session error.</summary>
        public void InvalidateSession() => manager.Wrapper.RunScript("/debug/InvalidateSession", null, null, null);
    }
}
