/*
 * Lays out the effect types on numbered pages, three samples of each side by side. Pages gives the
 * page numbers, Build takes that page's slice, and OpenBoard prepares a board whose containers
 * supply the effect pools. The sizes depend on each other: 2 effects x 3 samples x 180 fill the
 * width of 1080, and 12 rows x 160 fill the height of 1920.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.DevTools.Gallery;

/// <summary>
/// Contact sheets of all effects at the size that they have in a level: each is seen at several ages when frame 60 is drawn.
/// </summary>
internal static class EffectsPage
{
    private const int Rows = 12;
    private const int EffectsInRow = 2;
    private const int OnPage = Rows * EffectsInRow;
    private const float Cell = 58;

    // They would cover the others.
    private static readonly FxType[] s_wholeBoard =
    [
        FxType.Whirlpool, FxType.WhirlpoolSecondWave, FxType.CircleWave, FxType.DoubleLineBreaker, FxType.Rain, FxType.Dim,
        FxType.DiscoBallDiscoBallCombine, FxType.SuperDiscoBallSuperDiscoBallCombine,
    ];

    private static readonly FxType[] s_shown = [.. Enum.GetValues<FxType>().Except(s_wholeBoard)];

    private static readonly int[] s_agesInFrames = [4, 12, 26];

    private static readonly Vector2 s_sample = new(180, 160);

    /// <summary>
    /// Rounds up so that a partly filled last page counts: with 24 to a page, 24 effects give 47 /
    /// 24 = 1 page and 25 give 48 / 24 = 2.
    /// </summary>
    private static IEnumerable<int> Pages => Enumerable.Range(1, (s_shown.Length + OnPage - 1) / OnPage);

    [GalleryPage("effects", Variants = nameof(Pages))]
    public static void Build(GallerySheet sheet, int page)
    {
        FxType[] shown = [.. s_shown.Skip((page - 1) * OnPage).Take(OnPage)];
        RendererContainers containers = OpenBoard(sheet, shown);
        for (int i = 0; i < shown.Length; i++)
        {
            float left = i % EffectsInRow * s_sample.X * s_agesInFrames.Length;
            // The integer division comes first and picks the row: effects 4 and 5 both give row 2
            // and a top of 320.
            float top = i / EffectsInRow * s_sample.Y;
            sheet.Text(shown[i].ToString(), left + 4, top + 12, 18, Ink.Light, isHeading: false, share: 0, room: s_sample.X * 2);
            for (int age = 0; age < s_agesInFrames.Length; age++)
            {
                // Text is measured from the top but the board from its lower left corner, so y is
                // turned over: the first row gives 1920 - 0 - 80 = 1840.
                var middle = new Vector2(left + ((age + 0.5f) * s_sample.X), 1920 - top - (s_sample.Y / 2));
                sheet.Root.Add<EffectSample>(sample =>
                {
                    sample.Pool = containers.GetFxPool(shown[i]);
                    sample.Place = middle;
                    // Ages 4, 12 and 26 become frames 56, 48 and 34.
                    sample.Frame = 60 - s_agesInFrames[age];
                });
            }
        }
    }

    /// <summary>The layers of a board, those for effects above all tiles.</summary>
    private static void AddLayers(SceneObject board)
    {
        foreach (ContainerType layer in Enum.GetValues<ContainerType>())
        {
            SceneObject container = new(layer.ToString(), board.Transform);
            ((UiRect)container.Transform).Fill();
            ((UiRect)container.Transform).Pivot = Vector2.Zero;
            // Tiles and the two floor layers get no canvas of their own; the others are ordered by
            // enum value, ten apart, so renumbering the enum changes what covers what.
            if (layer is not (ContainerType.Tiles or ContainerType.Floors or ContainerType.FloorsOverlay))
                container.Add<UiCanvas>(canvas =>
                    (canvas.Mode, canvas.OverridesOrder, canvas.Order) = (CanvasMode.World, true, 200 + (10 * (int)layer)));
        }
    }

    private static RendererContainers OpenBoard(GallerySheet sheet, FxType[] shown)
    {
        sheet.Ground("4c56b0");
        SceneObject board = sheet.BoardArea(0, 0, 1080, 1920);
        AddLayers(board);
        board.Add<SheetBoard>(found => (found.CellSize, found.EffectsToShow) = (new Vector2(Cell), [.. shown]));
        var context = TilesPage.MakeContext(sheet, board.Get<SheetBoard>()!);
        Grid grid = new(9, 9, 0);
        context.Resolve<TilesResources>().CalculateCellSize(new Vector2(9, 11) * Cell);
        var containers = context.Resolve<RendererContainers>();
        containers.SetupContainers(new Level { Grid = grid });
        return containers;
    }
}
