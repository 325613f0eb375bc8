using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Templates;

namespace Viruzurive.Metagame.Warmode.Map.Grid;

/// <summary>
/// The border of the province under the mouse. It is drawn above everything that stands still, so that moving the mouse doesn't repaint the
/// map.
/// </summary>
internal sealed class PointedBorder
{
    private readonly List<MeshRenderer> own = [];

    public void Show((MeshRenderer Line, Vector4 Colour)[] lines)
    {
        while (own.Count < lines.Length)
            own.Add(new SceneObject("pointed", lines[0].Line.transform.parent).Add(new MeshRenderer { sortingOrder = MapParts.Pointed }));
        for (int i = 0; i < own.Count; i++)
        {
            own[i].sceneObject.active = i < lines.Length;
            if (i < lines.Length)
                (own[i].mesh, own[i].color) = (lines[i].Line.mesh, lines[i].Colour);
        }
    }
}
