namespace Engine.Devices;

/// <summary>Which network served a video, and what it earned if that is known.</summary>
public sealed record AdImpression(string Network, double? Revenue);
