namespace Engine.Drawing;

/// <summary>One drawable at its place in the drawing order.</summary>
/// <param name="Drawable">What is drawn.</param>
/// <param name="Scope">The innermost scope around it, as a number of the list; -1 for none.</param>
/// <param name="View">The camera, as a number of the list; the last one is the screen itself.</param>
/// <param name="Rank">Layer and order as one number.</param>
/// <param name="Sequence">The place in the tree.</param>
internal readonly record struct DrawItem(Drawable Drawable, int Scope, int View, long Rank, int Sequence)
{
    public static int Compare(DrawItem a, DrawItem b)
    {
        if (a.View != b.View)
            return a.View.CompareTo(b.View);

        return a.Rank != b.Rank ? a.Rank.CompareTo(b.Rank) : a.Sequence.CompareTo(b.Sequence);
    }

    public static long RankOf(OrderLayer layer, int order) => ((long)layer << 33) + order;
}
