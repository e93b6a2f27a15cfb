namespace Engine.Scene;

/// <summary>Whatever the engine can destroy: scene objects, their transforms and their components.</summary>
public abstract class EngineObject
{
    /// <summary>True once the object is gone. Its plain fields stay readable.</summary>
    public bool Destroyed { get; internal set; }
}
