namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>Compares one part of the picture with the frame before, while a move plays.</summary>
internal interface IFrameLook
{
    /// <param name="found">Takes a description of every fault.</param>
    void Look(List<string> found);
}
