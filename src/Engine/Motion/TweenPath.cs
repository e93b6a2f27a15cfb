/*
 * Turns a line through points into a table of samples and their distances from the start, so that
 * equal shares cover equal lengths. The constructor fills both arrays once, with ten samples a
 * segment for a smooth path and one otherwise. At searches the distances and mixes the two samples
 * around the wanted length.
 */
using System.Numerics;

namespace Engine.Motion;

/// <summary>A path through points, parameterised by arc length.</summary>
public sealed class TweenPath
{
    private const int SamplesPerSegment = 10;

    private readonly Vector3[] _samples;
    private readonly float[] _lengths;
    private readonly int _step;

    /// <summary>Creates a path from the start through all points.</summary>
    public TweenPath(Vector3 start, IReadOnlyList<Vector3> points, PathKind kind)
    {
        Vector3[] stations = [start, .. points];
        _step = kind == PathKind.Smooth ? SamplesPerSegment : 1;
        _samples = new Vector3[((stations.Length - 1) * _step) + 1];
        _lengths = new float[_samples.Length];
        _samples[0] = start;
        for (int i = 1; i < _samples.Length; i++)
        {
            // With ten steps, sample 10 is segment 0 at share 1 and sample 11 is segment 1 at 0.1.
            // With one step the share is 1, which gives the station itself.
            int segment = (i - 1) / _step;
            float share = (i - (segment * _step)) / (float)_step;
            _samples[i] = Between(stations, segment, share);
            _lengths[i] = _lengths[i - 1] + Vector3.Distance(_samples[i - 1], _samples[i]);
        }
    }

    public float Length => _lengths[^1];

    /// <summary>Returns the point at a share of the length. Beyond its ends the path continues straight.</summary>
    public Vector3 At(float share)
    {
        if (_samples.Length == 1 || Length <= 0)
            return _samples[^1];

        float length = share * Length;
        int place = Array.BinarySearch(_lengths, length);
        // A missed search returns the complement of the next larger entry. The lower bound of 1
        // keeps a sample before it: with lengths 0, 4 and 10, share 0.7 means 7, halfway from
        // sample 1 to 2.
        int to = Math.Clamp(place < 0 ? ~place : place, 1, _samples.Length - 1);
        float span = _lengths[to] - _lengths[to - 1];
        return span <= 0 ? _samples[to] : Vector3.Lerp(_samples[to - 1], _samples[to], (length - _lengths[to - 1]) / span);
    }

    /// <summary>Returns the share of the length at which a waypoint is reached.</summary>
    public float ShareAt(int point) => Length <= 0 ? 1 : _lengths[(point + 1) * _step] / Length;

    private static Vector3 Between(Vector3[] stations, int segment, float t)
    {
        Vector3 from = stations[segment];
        Vector3 to = stations[segment + 1];
        // The end segments lack a neighbour, so one is mirrored beyond the end.
        Vector3 before = segment > 0 ? stations[segment - 1] : from - (to - from);
        Vector3 after = segment + 2 < stations.Length ? stations[segment + 2] : to + (to - from);
        float square = t * t;
        float cube = square * t;
        // A Catmull-Rom curve: it gives from at t = 0 and to at t = 1.
        return 0.5f * ((2 * from)
            + ((to - before) * t)
            + (((2 * before) - (5 * from) + (4 * to) - after) * square)
            + (((3 * from) - before - (3 * to) + after) * cube));
    }
}
