namespace Tilewind.Backend.Records.Account;

/// <summary>The backend's response to a save upload.</summary>
public sealed class BCSaveProgressDataResponse : BCBasicResponseData
{
    /// <summary>Null unless the backend has a save or gifts for the player.</summary>
    public BCSaveGameDataResponse? SaveGame { get; set; }

    /// <summary>Null unless the backend has updated the profile.</summary>
    public BCUpdatedUserProfile? UpdateProfile { get; set; }
}
