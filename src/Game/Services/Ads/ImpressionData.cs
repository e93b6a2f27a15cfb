namespace Tilewind.Services.Ads;

/// <summary>The ad network that served the last impression, and what it earned. The default has neither.</summary>
public readonly record struct ImpressionData(string? Network, double Revenue);
