using System.Text.Json;
using Tilewind.App.Constants;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Backend.Records.Players;
using Tilewind.Content;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.Account;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;
using Tilewind.Player.Login;
using Tilewind.Player.Profiles;

namespace Tilewind.Player;

/// <summary>The player's identity and summary, as the backend and other players see them.</summary>
/// <remarks>
/// It reads the one stored <see cref="Database.Records.ProfileDataModel"/>, writes every change to the database at once, and sets
/// <see cref="IsDirty"/>. Most setters compare first and do nothing for an equal value; null and an empty text differ.
/// </remarks>
public sealed class Profile : IPublicProfile
{
    public const byte DetailedAnalyticsStateNotSet = 0;
    public const byte DetailedAnalyticsStateEnabled = 1;
    public const byte DetailedAnalyticsStateDisabled = 2;

    private static readonly ProfileDataModel s_emptyRecord = new();

    /// <summary>The team converted from the record; null when it must be converted again.</summary>
    private TeamData? _currentTeam;

    /// <summary>The attached record. Without one, as after a reset, every value reads as its default.</summary>
    public ProfileDataModel? ProfileDataModel
    {
        get;
        set => (field, _currentTeam) = (value, null);
    }

    /// <summary>True when the profile changed since the backend last acknowledged it.</summary>
    public bool IsDirty { get; set; }

    /// <summary>The device user id of the account; empty while no record is attached.</summary>
    public string Uid
    {
        get => Record.Uid ?? "";
        set => UpdateProfileField(static record => record.Uid, static (record, v) => record.Uid = v, value);
    }

    public string? Avatar
    {
        get => Record.Avatar;
        set => UpdateProfileField(static record => record.Avatar, static (record, v) => record.Avatar = v, value);
    }

    /// <summary>The name to show: the display name or, without one, the name that the backend has.</summary>
    public string? Name
    {
        get => string.IsNullOrEmpty(Record.DisplayName) ? Record.Name : Record.DisplayName;
        set => Change(record => record.Name = value);
    }

    public string? DisplayName
    {
        get => Record.DisplayName;
        set => UpdateProfileField(static record => record.DisplayName, static (record, v) => record.DisplayName = v, value);
    }

    /// <summary>True once the display name was chosen; names from sign-in platforms no longer replace it then.</summary>
    public bool IsDisplayNameOverriden
    {
        get => Record.IsDisplayNameOverriden;
        set => UpdateProfileField(
            static record => record.IsDisplayNameOverriden, static (record, v) => record.IsDisplayNameOverriden = v, value);
    }

    public string? Country
    {
        get => Record.Country;
        set => UpdateProfileField(static record => record.Country, static (record, v) => record.Country = v, value);
    }

    public string? LastUnlockedLocationId
    {
        get => Record.LastUnlockedLocationId;
        set => UpdateProfileField(
            static record => record.LastUnlockedLocationId, static (record, v) => record.LastUnlockedLocationId = v, value);
    }

    public string? HighestPassedLevelId
    {
        get => Record.HighestPassedLevelId;
        set => UpdateProfileField(
            static record => record.HighestPassedLevelId, static (record, v) => record.HighestPassedLevelId = v, value);
    }

    public long LastActiveTimeStamp
    {
        get => Record.LastActiveTimeStamp;
        set => UpdateProfileField(
            static record => record.LastActiveTimeStamp, static (record, v) => record.LastActiveTimeStamp = v, value);
    }

    /// <summary>The sum of the stages reached over all levels. Setting it does not make the profile dirty.</summary>
    public int Trophies
    {
        get => Record.Trophies;
        set => Write(record => record.Trophies = value);
    }

    /// <summary>The player's team, or null. Setting it does not make the profile dirty.</summary>
    public TeamData? CurrentTeam
    {
        get
        {
            _currentTeam ??= ProfileDataModel?.TeamDataModel?.ToTeamData();
            return _currentTeam?.TeamUid is null ? null : _currentTeam;
        }
        set
        {
            if (value is null && ProfileDataModel?.TeamDataModel is null)
                return;

            _currentTeam = null;
            Write(record => record.TeamDataModel = value is null ? null : new TeamDataModel(value));
        }
    }

    /// <summary>The first address that is not null, even if it is empty.</summary>
    public string? Email => SignedEmail ?? FacebookEmail ?? AppleEmail ?? GoogleEmail ?? ProvidedEmail;

    /// <summary>The address that the player typed in.</summary>
    public string? ProvidedEmail
    {
        get => Record.ProvidedEmail;
        set => Change(record => record.ProvidedEmail = value);
    }

    public string? PhoneNumber
    {
        get => Record.PhoneNumber;
        set => UpdateProfileField(static record => record.PhoneNumber, static (record, v) => record.PhoneNumber = v, value);
    }

    public string? FacebookId
    {
        get => Record.FacebookId;
        set => UpdateProfileField(static record => record.FacebookId, static (record, v) => record.FacebookId = v, value);
    }

    /// <summary>Setting it also replaces a display name that the player has not chosen.</summary>
    public string? FacebookName
    {
        get => Record.FacebookName;
        set => Change(record =>
        {
            record.FacebookName = value;
            OfferName(record, value);
        });
    }

    /// <summary>Setting it also replaces a default avatar.</summary>
    public string? FacebookAvatar
    {
        get => Record.FacebookAvatar;
        set => Change(record =>
        {
            record.FacebookAvatar = value;
            OfferAvatar(record, value);
        });
    }

    public string? FacebookEmail
    {
        get => Record.FacebookEmail;
        set => UpdateProfileField(static record => record.FacebookEmail, static (record, v) => record.FacebookEmail = v, value);
    }

    /// <summary>An identity token: never log it or hand it to analytics.</summary>
    public string? AppleId
    {
        get => Record.AppleId;
        set => UpdateProfileField(static record => record.AppleId, static (record, v) => record.AppleId = v, value);
    }

    /// <summary>Setting it also replaces a display name that the player has not chosen.</summary>
    public string? AppleGivenName
    {
        get => Record.AppleGivenName;
        set => Change(record =>
        {
            record.AppleGivenName = value;
            OfferName(record, value);
        });
    }

    public string? AppleFamilyName
    {
        get => Record.AppleFamilyName;
        set => UpdateProfileField(
            static record => record.AppleFamilyName, static (record, v) => record.AppleFamilyName = v, value);
    }

    public string? AppleEmail
    {
        get => Record.AppleEmail;
        set => UpdateProfileField(static record => record.AppleEmail, static (record, v) => record.AppleEmail = v, value);
    }

    /// <summary>An identity token: never log it or hand it to analytics.</summary>
    public string? GoogleId
    {
        get => Record.GoogleId;
        set => UpdateProfileField(static record => record.GoogleId, static (record, v) => record.GoogleId = v, value);
    }

    /// <summary>Setting it also replaces a display name that the player has not chosen.</summary>
    public string? GoogleDisplayName
    {
        get => Record.GoogleDisplayName;
        set => Change(record =>
        {
            record.GoogleDisplayName = value;
            OfferName(record, value);
        });
    }

    /// <summary>Setting it also replaces a default avatar.</summary>
    public string? GoogleAvatar
    {
        get => Record.GoogleAvatar;
        set => Change(record =>
        {
            record.GoogleAvatar = value;
            OfferAvatar(record, value);
        });
    }

    public string? GoogleEmail
    {
        get => Record.GoogleEmail;
        set => UpdateProfileField(static record => record.GoogleEmail, static (record, v) => record.GoogleEmail = v, value);
    }

    /// <summary>The display name of the identity service's user.</summary>
    public string? SignedDisplayName
    {
        get => Record.SignedDisplayName;
        set => UpdateProfileField(
            static record => record.SignedDisplayName, static (record, v) => record.SignedDisplayName = v, value);
    }

    public string? SignedAvatar
    {
        get => Record.SignedAvatar;
        set => UpdateProfileField(static record => record.SignedAvatar, static (record, v) => record.SignedAvatar = v, value);
    }

    public string? SignedEmail
    {
        get => Record.SignedEmail;
        set => UpdateProfileField(static record => record.SignedEmail, static (record, v) => record.SignedEmail = v, value);
    }

    public int CurrentLevelStage
    {
        get => Record.CurrentLevelStage;
        set => UpdateProfileField(
            static record => record.CurrentLevelStage, static (record, v) => record.CurrentLevelStage = v, value);
    }

    public bool NotificationsEnabled
    {
        get => Record.NotificationsEnabled;
        set => UpdateProfileField(
            static record => record.NotificationsEnabled, static (record, v) => record.NotificationsEnabled = v, value);
    }

    public int HelpCount
    {
        get => Record.HelpCount;
        set => UpdateProfileField(static record => record.HelpCount, static (record, v) => record.HelpCount = v, value);
    }

    /// <summary>Whether the win-streak booster is on for this player.</summary>
    public bool SdbEnabled
    {
        get => Record.SdbEnabled;
        set => UpdateProfileField(static record => record.SdbEnabled, static (record, v) => record.SdbEnabled = v, value);
    }

    public bool ChallengesEnabled
    {
        get => Record.ChallengesEnabled;
        set => UpdateProfileField(
            static record => record.ChallengesEnabled, static (record, v) => record.ChallengesEnabled = v, value);
    }

    public byte DetailedAnalyticsState
    {
        get => Record.DetailedAnalyticsState;
        set => UpdateProfileField(
            static record => record.DetailedAnalyticsState, static (record, v) => record.DetailedAnalyticsState = v, value);
    }

    public bool DetailedAnalyticsStateSet => DetailedAnalyticsState != DetailedAnalyticsStateNotSet;

    public bool DetailedAnalyticsEnabled
    {
        get => DetailedAnalyticsState == DetailedAnalyticsStateEnabled;
        set => DetailedAnalyticsState = value ? DetailedAnalyticsStateEnabled : DetailedAnalyticsStateDisabled;
    }

    /// <summary>In Unix seconds.</summary>
    public double? InstallDate
    {
        get => Record.InstallDate;
        set => UpdateProfileField(static record => record.InstallDate, static (record, v) => record.InstallDate = v, value);
    }

    /// <summary>Levels won at the first try. Like the counters below, it is null until it is first set.</summary>
    public int? FirstTryWins
    {
        get => Record.FirstTryWins;
        set => UpdateProfileField(static record => record.FirstTryWins, static (record, v) => record.FirstTryWins = v, value);
    }

    public int? HelpsReceived
    {
        get => Record.HelpsReceived;
        set => UpdateProfileField(static record => record.HelpsReceived, static (record, v) => record.HelpsReceived = v, value);
    }

    public int? ScenesCompleted
    {
        get => Record.ScenesCompleted;
        set => UpdateProfileField(
            static record => record.ScenesCompleted, static (record, v) => record.ScenesCompleted = v, value);
    }

    public int? SetsCompleted
    {
        get => Record.SetsCompleted;
        set => UpdateProfileField(static record => record.SetsCompleted, static (record, v) => record.SetsCompleted = v, value);
    }

    public int? LeaguesWon
    {
        get => Record.LeaguesWon;
        set => UpdateProfileField(static record => record.LeaguesWon, static (record, v) => record.LeaguesWon = v, value);
    }

    public bool? IsBot => Record.IsBot;

    private ProfileDataModel Record => ProfileDataModel ?? s_emptyRecord;

    public static int GetTrophiesBasedOnLevelStates(PBPlayer player) => player.LevelStates?.Sum(static level => level.Stage) ?? 0;

    public Dictionary<string, object?> Serialize(string? userId = null) => ProfileMap.Of(this, userId);

    public string ToJson() => JsonSerializer.Serialize(Serialize(), GameJson.Options);

    public void ChangeNameAndAvatar(string? avatar, string? displayName)
    {
        if ((Avatar, DisplayName) != (avatar, displayName))
            Change(record => (record.Avatar, record.DisplayName, record.IsDisplayNameOverriden) = (avatar, displayName, true));
    }

    public void ChangeDisplayName(string? displayName) => ChangeNameAndAvatar(Avatar, displayName);

    public void UpdateLevelAndLocation(string? lastUnlockedLocationId, string? highestPassedLevelId)
    {
        var progress = (lastUnlockedLocationId, highestPassedLevelId);
        if ((LastUnlockedLocationId, HighestPassedLevelId) != progress)
            Change(record => (record.LastUnlockedLocationId, record.HighestPassedLevelId) = progress);
    }

    /// <summary>An empty argument keeps the stored value.</summary>
    public void UpdateEmailAndPhoneNumber(string? email, string? phoneNumber)
    {
        bool hasEmail = !string.IsNullOrEmpty(email);
        bool hasPhoneNumber = !string.IsNullOrEmpty(phoneNumber);
        if ((!hasEmail && !hasPhoneNumber) || (ProvidedEmail, PhoneNumber) == (email, phoneNumber))
            return;

        Change(record =>
        {
            record.ProvidedEmail = hasEmail ? email : record.ProvidedEmail;
            record.PhoneNumber = hasPhoneNumber ? phoneNumber : record.PhoneNumber;
        });
    }

    public void UpdateAppleInfo(string? id = "", string? familyName = "", string? givenName = "", string? email = "")
    {
        if ((AppleId, AppleFamilyName, AppleGivenName, AppleEmail) == (id, familyName, givenName, email))
            return;

        Change(record =>
        {
            (record.AppleId, record.AppleFamilyName, record.AppleGivenName, record.AppleEmail) =
                (id, familyName, givenName, email);
            record.IsDisplayNameOverriden |= OfferName(record, givenName);
        });
    }

    public void UpdateGoogleInfo(string? id = "", string? displayName = "", string? avatar = "", string? email = "")
    {
        if ((GoogleId, GoogleDisplayName, GoogleAvatar, GoogleEmail) == (id, displayName, avatar, email))
            return;

        Change(record =>
        {
            (record.GoogleId, record.GoogleDisplayName, record.GoogleAvatar, record.GoogleEmail) =
                (id, displayName, avatar, email);
            record.IsDisplayNameOverriden |= OfferName(record, displayName);
            OfferAvatar(record, avatar);
        });
    }

    public void UpdateFacebookInfo(string? id = "", string? name = "", string? avatar = "", string? email = "")
    {
        if ((FacebookId, FacebookName, FacebookAvatar, FacebookEmail) == (id, name, avatar, email))
            return;

        Change(record =>
        {
            (record.FacebookId, record.FacebookName, record.FacebookAvatar, record.FacebookEmail) = (id, name, avatar, email);
            record.IsDisplayNameOverriden |= OfferName(record, name);
            OfferAvatar(record, avatar);
        });
    }

    /// <summary>
    /// Returns an action that takes back what the sign-in platforms change from now on, for a sign-in that comes to nothing.
    /// </summary>
    public Action RememberPlatformInfo()
    {
        (string?, string?, string?, string?) facebook = (FacebookId, FacebookName, FacebookAvatar, FacebookEmail);
        (string?, string?, string?, string?) google = (GoogleId, GoogleDisplayName, GoogleAvatar, GoogleEmail);
        (string?, string?, string?, string?) apple = (AppleId, AppleFamilyName, AppleGivenName, AppleEmail);
        (string?, string?, bool) shown = (Avatar, DisplayName, IsDisplayNameOverriden);
        return () => Change(record =>
        {
            (record.FacebookId, record.FacebookName, record.FacebookAvatar, record.FacebookEmail) = facebook;
            (record.GoogleId, record.GoogleDisplayName, record.GoogleAvatar, record.GoogleEmail) = google;
            (record.AppleId, record.AppleFamilyName, record.AppleGivenName, record.AppleEmail) = apple;
            (record.Avatar, record.DisplayName, record.IsDisplayNameOverriden) = shown;
        });
    }

    /// <summary>Forgets what the other platforms know of the previous player.</summary>
    public void KeepPlatformInfoOf(AccountType platform)
    {
        if (platform != AccountType.Facebook)
            UpdateFacebookInfo();

        if (platform != AccountType.Google)
            UpdateGoogleInfo();

        if (platform != AccountType.Apple)
            UpdateAppleInfo();
    }

    /// <summary>Stores what the identity service knows of its user.</summary>
    public void UpdateSignedInfo(string? name, string? avatar, string? email)
    {
        if ((SignedDisplayName, SignedAvatar, SignedEmail) != (name, avatar, email))
            Change(record => (record.SignedDisplayName, record.SignedAvatar, record.SignedEmail) = (name, avatar, email));
    }

    /// <summary>A sign-in platform's picture replaces a built-in avatar, but never a picture from elsewhere.</summary>
    public bool ShouldCopyAvatarFromSocialNetwork(string? avatar) =>
        !string.IsNullOrEmpty(avatar) && (string.IsNullOrEmpty(Avatar) || GenericResourceProvider.IsDefaultAvatar(Avatar));

    public bool ShouldCopyDisplayNameFromSocialNetwork(string? displayName) =>
        !IsDisplayNameOverriden && !string.IsNullOrEmpty(displayName);

    /// <summary>Stores the level as the highest passed one, whether it is or not.</summary>
    public void AddTrophyAndSetLevelPassed(string levelPassed) => Change(record =>
    {
        record.HighestPassedLevelId = levelPassed;
        record.Trophies++;
    });

    /// <summary>Logs an error if the count goes down, unless it goes down to the number of levels that the game has.</summary>
    public void SetTrophies(int trophies, int maxProgressionLevel)
    {
        if (trophies == Trophies)
            return;

        if (Trophies > 0 && trophies < Trophies)
            LogTrophiesDown(trophies, maxProgressionLevel);

        Change(record => record.Trophies = trophies);
    }

    public void LogTrophiesDown(int newTrophies, int maxProgressionLevel)
    {
        if (newTrophies != maxProgressionLevel && !AppDefinesConverter.QzvDebugBuild)
            QzvDebug.LogErrorFormat(LogCat.General, "Trophies down to {0} from:{1}", newTrophies, Trophies);
    }

    /// <summary>Recounts the trophies from the saved game.</summary>
    public void UpdateTrophies(IPlayer? player)
    {
        if (player is not null)
            Change(record => record.Trophies = GetTrophiesBasedOnLevelStates(player.PlayerDO));
    }

    /// <summary>Takes trophies and the highest passed level from the saved game.</summary>
    public void UpdateProfileFromGameState(PBPlayer? pbPlayer, ILocationManager locationManager, int maxProgressionLevel)
    {
        if (pbPlayer?.LevelStates is not { Count: > 0 })
        {
            QzvDebug.LogError(LogCat.General, "UpdateProfile: pb state is empty!");
            return;
        }

        SetTrophies(GetTrophiesBasedOnLevelStates(pbPlayer), maxProgressionLevel);
        SetHighestLevelData(locationManager);
    }

    /// <summary>Does not make the profile dirty.</summary>
    public void SetHighestLevelData(ILocationManager locationManager)
    {
        string levelUid = locationManager.MainProgressionLocation.GetHighestPassedLevelUid();
        if (!string.IsNullOrEmpty(levelUid))
            Write(record => record.HighestPassedLevelId = levelUid);
    }

    /// <summary>Merges what the backend answered to a sign-in. Only a changed country makes the profile dirty.</summary>
    public void UpdateFromBrainCloudResponse(PlayerAuthData authData)
    {
        Country = authData.CountryCode ?? PlatformUtil.GetCurrentCountryCode();
        if (authData.IsNewUser)
            return;

        BCSummaryFriendData? summary = authData.SummaryFriendData;
        Write(record =>
        {
            string userId = string.IsNullOrEmpty(summary?.Uid) ? MultiDevice.GetUserId() : summary.Uid;
            if (record.Uid != userId)
                (record.ProvidedEmail, record.PhoneNumber) = (null, null);

            record.Uid = userId;
            record.Name = authData.Name;
            record.Avatar = authData.Avatar;
            record.DisplayName = authData.DisplayName;
            record.HighestPassedLevelId = summary?.HighestPassedLevelId ?? record.HighestPassedLevelId;
            record.LastUnlockedLocationId = summary?.LastUnlockedLocationId ?? record.LastUnlockedLocationId;
            record.ProvidedEmail = summary?.ProvidedEmail ?? record.ProvidedEmail;
            record.Trophies = summary?.Trophies ?? record.Trophies;
            record.HelpCount = summary?.HelpCount ?? record.HelpCount;
            record.InstallDate = summary?.InstallDate ?? record.InstallDate;
            record.FirstTryWins = summary?.FirstTryWins ?? record.FirstTryWins;
            record.HelpsReceived = summary?.HelpsReceived ?? record.HelpsReceived;
            record.ScenesCompleted = summary?.ScenesCompleted ?? record.ScenesCompleted;
            record.SetsCompleted = summary?.SetsCompleted ?? record.SetsCompleted;
            record.LeaguesWon = summary?.LeaguesWon ?? record.LeaguesWon;
            record.IsBot = false;
        });
    }

    private static void Write(Action<ProfileDataModel> update) => DbManager.UpdateData(update);

    private void Change(Action<ProfileDataModel> update)
    {
        Write(update);
        IsDirty = true;
    }

    private void UpdateProfileField<T>(Func<ProfileDataModel, T> getter, Action<ProfileDataModel, T> setter, T newValue)
    {
        if (!EqualityComparer<T>.Default.Equals(getter(Record), newValue))
            Change(record => setter(record, newValue));
    }

    /// <summary>Returns whether the platform's name became the display name.</summary>
    private bool OfferName(ProfileDataModel record, string? name)
    {
        if (!ShouldCopyDisplayNameFromSocialNetwork(name))
            return false;

        record.DisplayName = name;
        return true;
    }

    private void OfferAvatar(ProfileDataModel record, string? avatar)
    {
        if (ShouldCopyAvatarFromSocialNetwork(avatar))
            record.Avatar = avatar;
    }
}
