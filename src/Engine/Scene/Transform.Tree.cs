/*
 * Moves a transform within and between the lists that set drawing order: its parent's children, or
 * the loop's roots when it has no parent. SetParent reads the world pose, calls Detach and Place,
 * restores the pose and then lets the scene object match its activity. TreeChanged follows each
 * list change and notifies the parent's components.
 */
using System.Numerics;
using Engine.Loop;

namespace Engine.Scene;

public partial class Transform
{
    /// <summary>The place among the siblings, which is the drawing order.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            List<Transform> siblings = Siblings;
            int now = siblings.IndexOf(this);
            int wanted = Math.Clamp(value, 0, siblings.Count - 1);
            if (now < 0 || now == wanted)
                return;

            siblings.RemoveAt(now);
            // The index counts after the removal: moving A to 2 in A, B, C, D gives B, C, A, D.
            siblings.Insert(wanted, this);
            TreeChanged();
        }
    }

    public Transform Root => Parent is null ? this : Parent.Root;

    private List<Transform> Siblings => Parent?._children ?? GameLoop.Current.RootTransforms;

    /// <summary>Moves the object below another one. Place, turn and size in the world stay unless told otherwise.</summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (ReferenceEquals(parent, Parent) || Destroyed)
            return;

        // IsWithin also counts the object itself. A cycle would make walks up the parents endless.
        if (parent is not null && parent.IsWithin(this))
            throw new ArgumentException($"'{Name}' can't move below itself", nameof(parent));

        Vector3 position = keepWorldPlace ? Position : default;
        Quaternion rotation = Rotation;
        Vector3 scale = WorldScale;

        Detach();
        Place(parent);
        if (keepWorldPlace)
        {
            Rotation = rotation;
            LocalScale = Divide(scale, parent?.WorldScale ?? Vector3.One);
            Position = position;
        }

        // Comes last, so that hooks run here see the restored pose.
        SceneObject.MatchActivity();
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    public bool IsWithin(Transform above)
    {
        for (Transform? place = this; place is not null; place = place.Parent)
        {
            if (ReferenceEquals(place, above))
                return true;
        }

        return false;
    }

    /// <summary>A descendant by its path of names, "Panel/Title"; null when there is none.</summary>
    public Transform? Find(string path)
    {
        Transform? place = this;
        foreach (string name in path.Split('/'))
            place = place?._children.Find(child => child.Name == name);

        return place;
    }

    internal void Place(Transform? parent)
    {
        Parent = parent;
        if (parent is not null)
            parent._children.Add(this);
        else if (!SceneObject.IsTemplate)
            GameLoop.Current.RootTransforms.Add(this);

        Invalidate();
        TreeChanged();
    }

    internal void Detach()
    {
        // Siblings and TreeChanged both read Parent, so it is cleared only after the old list is
        // changed and the old parent told.
        Siblings.Remove(this);
        TreeChanged();
        Parent = null;
    }

    /// <summary>
    /// World scale 6 under a parent scale of 2 gives local 3; a zero parent axis gives 0 instead of
    /// infinity or NaN.
    /// </summary>
    private static Vector3 Divide(Vector3 size, Vector3 by) =>
        new(by.X == 0 ? 0 : size.X / by.X, by.Y == 0 ? 0 : size.Y / by.Y, by.Z == 0 ? 0 : size.Z / by.Z);
}
