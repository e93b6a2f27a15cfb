namespace Engine.Scene;

/// <summary>The base of everything that the engine can destroy: scene objects, transforms and components.</summary>
public abstract class EngineObject
{
    /// <summary>True once the object is gone. Its plain fields stay readable.</summary>
    public bool Destroyed { get; internal set; }
}
