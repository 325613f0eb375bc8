using Viruzurive.Common.Pictures;

namespace Viruzurive.Common.Figures;

/// <summary>The pieces of several fighters. After <see cref="Dispose"/> its sheets open again when a piece is wanted.</summary>
/// <param name="shadow">A soft patch that is drawn as the shadow below each fighter.</param>
public sealed class FigureAtlas(IReadOnlyList<FigureSheet> sheets, PieceArea shadow, IEnumerable<FigureLook> looks) : IDisposable
{
    private readonly Dictionary<(string, FigureSide), FigureLook> looks = looks.ToDictionary(look => (look.Name, look.Side));

    public PieceArea Shadow => shadow;
    public IReadOnlyCollection<FigureLook> Looks => looks.Values;
    public IEnumerable<Picture> Pictures => sheets.SelectMany(sheet => sheet.Open().Pictures);

    public PixelSheet Open(int sheet) => sheets[sheet].Open().Sheet;

    public FigureLook? Find(string fighter, FigureSide side) => looks.GetValueOrDefault((fighter, side));

    public FigureLook Get(string fighter, FigureSide side) =>
        Find(fighter, side) ?? throw new KeyNotFoundException($"No fighter '{fighter}' was baked.");

    public void Dispose()
    {
        for (int i = 0; i < sheets.Count; i++)
            sheets[i].Close(); // each frame, so without the garbage of an enumerator
    }
}
