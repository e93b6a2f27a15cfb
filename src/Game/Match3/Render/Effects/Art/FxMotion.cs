using Engine.Clips;
using Engine.Motion;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Builds a clip: the motion of each part, and timed calls. Lengths are in cells, times in seconds.</summary>
internal sealed class FxMotion(float seconds, bool loops)
{
    private readonly List<ClipTrack> _tracks = [];
    private readonly List<ClipMark> _marks = [];

    public IEnumerable<string> Parts => _tracks.Select(static track => track.Part).Where(static part => part != ClipSet.Root);

    public FxMotion Scale(string part, params (float At, float Value)[] keys) =>
        Move(part, PartValue.ScaleX, keys).Move(part, PartValue.ScaleY, keys);

    public FxMotion Move(string part, PartValue value, params (float At, float Value)[] keys) =>
        Move(part, value, Ease.InOutSine, keys);

    public FxMotion Move(string part, PartValue value, Ease ease, params (float At, float Value)[] keys)
    {
        _tracks.Add(new ClipTrack(part, value, [.. keys.Select(key => new ClipKey(key.At, key.Value, ease))]));
        return this;
    }

    /// <summary>Rotates a part anticlockwise at a constant speed.</summary>
    public FxMotion Spin(string part, float turns) => Move(part, PartValue.Angle, Ease.Linear, (0, 0), (seconds, 360 * turns));

    /// <summary>Calls a method of the effect's component.</summary>
    public FxMotion Call(float at, string method)
    {
        _marks.Add(new ClipMark(at, method));
        return this;
    }

    public Clip ToClip(string name) => new(name, seconds, loops, _tracks, [.. _marks.OrderBy(static mark => mark.At)]);
}
