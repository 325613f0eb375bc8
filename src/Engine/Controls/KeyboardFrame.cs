using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Controls;

/// <summary>Shows which control has the keyboard, once the player has led it there by keys.</summary>
public sealed class KeyboardFrame : Graphic
{
    private const float Distance = 4;

    public Sprite? sprite { get; set; }

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        Keyboard keyboard = world.keyboard;
        if (sprite is null || !keyboard.isSeen || keyboard.current is not { } control || !keyboard.IsReachable(control))
            return;
        painter.Draw(sprite, control.rectangle.rect.Grown(Distance), control.transform.localToWorld, LookFor(painter));
    }
}
