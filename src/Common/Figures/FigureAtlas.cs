using Viruzurive.Common.Pictures;

namespace Viruzurive.Common.Figures;

/// <summary>The pieces of several fighters on one sheet.</summary>
/// <param name="shadow">A soft patch for the ground below them.</param>
public sealed class FigureAtlas(PixelSheet sheet, PixelArea shadow, IEnumerable<FigureLook> looks) : IDisposable
{
    private readonly Dictionary<(string, FigureSide), FigureLook> looks = looks.ToDictionary(look => (look.Name, look.Side));

    public PixelSheet Sheet => sheet;
    public PixelArea Shadow => shadow;
    public IReadOnlyCollection<FigureLook> Looks => looks.Values;

    public FigureLook? Find(string fighter, FigureSide side) => looks.GetValueOrDefault((fighter, side));
    public FigureLook Get(string fighter, FigureSide side) =>
        Find(fighter, side) ?? throw new KeyNotFoundException($"No fighter '{fighter}' was baked.");

    public void Dispose() => sheet.Dispose();
}
