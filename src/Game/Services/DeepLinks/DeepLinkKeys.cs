namespace Tilewind.Services.DeepLinks;

/// <summary>The keys in the queries of links.</summary>
public static class DeepLinkKeys
{
    public const string LinkType = "link_type";
    public const string Feature = "feature";
    public const string Action = "action";
    public const string Screen = "screen";
    public const string Immediate = "immediate";

    /// <summary>The uid under which the backend validates and consumes a gift.</summary>
    public const string Uid = "uid";
    public const string Title = "title";
    public const string Subtitle = "subtitle";
    public const string Message = "message";
    public const string Reward = "reward";

    /// <summary>The sender's profile id. Never the device's user id, from which the password follows.</summary>
    public const string FromUid = "from_uid";
    public const string FromName = "from_name";
    public const string FromAvatar = "from_avatar";
    public const string FromCountry = "from_country";
    public const string IapUid = "iap_uid";
    public const string SentTime = "sent_time";
    public const string PoiUid = "poi_uid";
}
