namespace Tilewind.Backend.Records.Account;

/// <summary>What the backend sends back for an upload.</summary>
public sealed class BCSaveProgressDataResponse : BCBasicResponseData
{
    /// <summary>Null unless the backend has a save or gifts for the player.</summary>
    public BCSaveGameDataResponse? SaveGame { get; set; }

    /// <summary>Null unless the backend has updated the profile.</summary>
    public BCUpdatedUserProfile? UpdateProfile { get; set; }
}
