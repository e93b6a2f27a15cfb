using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Changes how everything on and below its object is drawn: fades, masks, groups.</summary>
public abstract class DrawScope : Component
{
    /// <summary>Multiplies the opacity of everything inside.</summary>
    public virtual float ContentAlpha => 1;

    /// <summary>Runs before the first drawable inside.</summary>
    protected internal virtual void Begin(IPainter painter)
    {
    }

    /// <summary>Runs after the last drawable inside.</summary>
    protected internal virtual void End(IPainter painter)
    {
    }

    /// <summary>False where nothing inside can be touched.</summary>
    protected internal virtual bool LetsThrough(Vector2 screenPoint) => true;
}
