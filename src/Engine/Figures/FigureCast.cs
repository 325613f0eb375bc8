using Viruzurive.Common.Figures;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Figures;

/// <summary>The fighters that the driver holds. All share one texture, so that a whole battle of them is one draw call.</summary>
public sealed class FigureCast(Textures textures, FigureAtlas atlas) : IReleasable
{
    public Texture texture { get; } = textures.Create(atlas.Sheet, smooth: true);
    public PixelArea shadow => atlas.Shadow;

    public FigureLook? Find(string fighter, FigureSide side) => atlas.Find(fighter, side);
    public FigureLook Get(string fighter, FigureSide side) => atlas.Get(fighter, side);

    public void Release() => texture.Release();
}
