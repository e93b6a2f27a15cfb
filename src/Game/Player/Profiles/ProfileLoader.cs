using System.Text.Json;
using Engine.Storage;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;

namespace Tilewind.Player.Profiles;

/// <summary>Finds the player's profile record on this computer, or makes one, and fills in what it lacks.</summary>
internal sealed class ProfileLoader(IConfig config)
{
    /// <summary>The profile file of older versions. It is imported once and deleted.</summary>
    public static string OfflineProfilePath => Path.Combine(GameFolders.Data, "facebook.json");

    private DefaultNamesConfig Names => config.TryGetDefaultFromDictionary<DefaultNamesConfig>();

    /// <summary>
    /// Gives a random built-in avatar to a profile that has none, or has the default picture of older versions.
    /// </summary>
    public static void CheckDefaultAvatar(Profile profile)
    {
        IReadOnlyList<string> avatars = GenericResourceProvider.DefaultAvatars;
        if (string.IsNullOrEmpty(profile.Avatar) || profile.Avatar == GameConstants.DeduriAvatarUrl)
            profile.Avatar = avatars[ShowRandom.Between(0, avatars.Count)];
    }

    /// <summary>Copies the statistics that other players see from the saved game.</summary>
    public static void SyncPlayerWithProfile(PBPlayer player, Profile profile)
    {
        if (player.InstallDate > 0)
            profile.InstallDate = player.InstallDate;

        profile.FirstTryWins = player.Stats?.FirstTryWinsCount ?? 0;
        profile.HelpsReceived = player.Stats?.TotalHelpsReceivedCount ?? 0;
        profile.LeaguesWon = player.Stats?.LeaguesWon ?? 0;
    }

    /// <summary>
    /// Attaches the stored record to the profile. Without one, it imports the legacy file or makes a new record.
    /// </summary>
    public async Task LoadOfflineInfo(Profile profile)
    {
        string userId = MultiDevice.GetUserId();
        string newName = GenerateName();
        profile.ProfileDataModel = DbManager.LoadData<ProfileDataModel>();
        if (profile.ProfileDataModel is null)
        {
            string legacyPath = OfflineProfilePath;
            bool hasLegacyFile = File.Exists(legacyPath);
            ProfileDataModel? imported = hasLegacyFile ? await ImportAsync(legacyPath) : null;
            SaveProfileData(imported ?? new ProfileDataModel(userId, newName), profile);
            if (hasLegacyFile)
                DeleteImported(legacyPath);
        }

        if (profile.Uid.Length == 0)
            profile.Uid = userId;

        if (string.IsNullOrEmpty(profile.DisplayName))
            profile.DisplayName = newName;
    }

    public void CheckDisplayName(Profile profile)
    {
        if (Names.IsNull() || Names.FirstWordLength == 0)
            EngineLog.Error("DefaultNamesConfig First Word column is missing, display name will not be generated");
        else if (Names.SecondWordLength == 0)
            EngineLog.Error("DefaultNamesConfig Second Word column is missing, display name will not be generated");
        else if (string.IsNullOrEmpty(profile.DisplayName))
            profile.ChangeDisplayName(GenerateName());
    }

    /// <summary>Returns null for a file that holds no profile.</summary>
    private static async Task<ProfileDataModel?> ImportAsync(string path)
    {
        try
        {
            string json = await Background.Run(() => File.ReadAllText(path));
            var members =
                JsonSerializer.Deserialize<Dictionary<string, object?>>(json, GameJson.Options) ?? throw new JsonException();
            return new ProfileDataModel(JsonConvertExtensions.DeserializeDictionaryRecursively(members));
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // The file holds identity tokens, and the failure's message may quote it.
            QzvDebug.LogError(LogCat.Player, $"Failed to deserialize offline profile: {failure.GetType().Name}");
            return null;
        }
    }

    /// <summary>
    /// If the database cannot be opened, the profile keeps the unsaved record, so that the game can still be played.
    /// </summary>
    private static void SaveProfileData(ProfileDataModel record, Profile profile)
    {
        DbManager.SaveData(record);
        profile.ProfileDataModel ??= DbManager.LoadData<ProfileDataModel>() ?? record;
    }

    private static void DeleteImported(string path)
    {
        // The old file is the only copy until the database is on the disk.
        DbManager.Flush();
        if (!LastingFiles.IsFailing)
            LastingFiles.Delete(path);
    }

    /// <summary>Joins two random words. Returns an empty text when the configuration lacks either column.</summary>
    private string GenerateName()
    {
        DefaultNamesConfig names = Names;
        if (names.IsNull() || names.FirstWordLength == 0 || names.SecondWordLength == 0)
            return "";

        return names.FirstWord(ShowRandom.Between(0, names.FirstWordLength))
            + names.SecondWord(ShowRandom.Between(0, names.SecondWordLength));
    }
}
