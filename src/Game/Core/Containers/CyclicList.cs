namespace Tilewind.Core.Containers;

/// <summary>Hands out the items of an array in turn, without end.</summary>
public sealed class CyclicList<T>(T[] array)
{
    private readonly T[] _array = array;
    private int _counter;

    public T GetNextItem()
    {
        if (_counter >= _array.Length)
            _counter = 0;

        return _array[_counter++];
    }
}
