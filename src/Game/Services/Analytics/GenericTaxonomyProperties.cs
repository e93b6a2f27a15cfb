namespace Tilewind.Services.Analytics;

/// <summary>The parameter keys that many events share. Dashboards rely on their spelling.</summary>
public static class GenericTaxonomyProperties
{
    public const string Category = "category";
    public const string Family = "family";
    public const string Item = "item";
    public const string Number = "number";
    public const string Progress = "progress";
    public const string Notifier = "notifer";
}
