namespace Engine.Scene;

public sealed partial class SceneObject
{
    /// <summary>Makes a part that was built outside the scene live: it takes its place, then it wakes.</summary>
    internal void EnterScene(Transform? parent)
    {
        IsTemplate = false;
        Transform.Place(parent);
        MatchActivity();
    }
}
