using Viruzurive.Common.Figures;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Figures;

/// <summary>The fighters that the driver holds. All share one texture, so that a whole battle of them is one draw call.</summary>
public sealed class FigureCast(Textures textures, FigureAtlas atlas) : IReleasable
{
    private FigureAtlas atlas = atlas;

    public Texture texture { get; private set; } = textures.Create(atlas.Sheet, smooth: true);
    public PixelArea shadow => atlas.Shadow;

    /// <summary>The same fighters, drawn for another size of the screen.</summary>
    public void Replace(FigureAtlas drawn)
    {
        texture.Release();
        (atlas, texture) = (drawn, textures.Create(drawn.Sheet, smooth: true));
    }

    public FigureLook? Find(string fighter, FigureSide side) => atlas.Find(fighter, side);
    public FigureLook Get(string fighter, FigureSide side) => atlas.Get(fighter, side);

    public void Release() => texture.Release();
}
