namespace Engine.Clips;

/// <summary>Something whose clips go on with every frame.</summary>
internal interface IClipStepped
{
    void StepClips(float seconds);
}
