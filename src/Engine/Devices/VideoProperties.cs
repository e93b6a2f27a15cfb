namespace Engine.Devices;

/// <summary>The size of a video's stored frames in pixels, and the degrees by which they are turned for showing.</summary>
public readonly record struct VideoProperties(int Width, int Height, float Rotation);
