namespace Tilewind.Backend.Records.Account;

/// <summary>The save and the gifts that the backend sends back, as in <see cref="BCAuthData"/>.</summary>
public sealed class BCSaveGameDataResponse : BCBasicResponseData
{
    public string? GameData { get; set; }

    public Dictionary<string, int>? AdminGifts { get; set; }

    public BCAdminGiftData? AdminGiftData { get; set; }

    public string? BucketId { get; set; }
}
