using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Gallery.Editors;

/// <summary>A handle at an effect's place on a fighter. Dragging it moves the effect.</summary>
public sealed class FxHandle : Component, IDragHandler
{
    public required UnitView unit { get; init; }
    public required FxDesc fxDesc { get; init; }
    public required Camera camera { get; init; }
    public required Action moved { get; init; }

    private Transform Model => unit.animator.Model;
    private bool IsFront => unit.animator.isFront;

    public void DragBegan(PointerEventData data) => Dragged(data);

    public void DragEnded(PointerEventData data) => moved();

    public void Dragged(PointerEventData data)
    {
        Vector2 way = Model.ToLocal(camera.ScreenToWorld(data.position)) - Model.ToLocal(camera.ScreenToWorld(data.position - data.delta));
        float height = unit.animator.gameHeight;
        fxDesc.SetOffset(height, IsFront, fxDesc.GetOffset(height, IsFront) + way);
    }

    protected override void LateFrame()
    {
        Vector2 seen = camera.WorldToScreen(Model.ToWorld(fxDesc.GetOffset(unit.animator.gameHeight, IsFront)));
        transform.position = new(seen, 0);
    }
}
