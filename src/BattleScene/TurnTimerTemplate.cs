/*
 * Builds the turn's timer in the lower right corner: a place that carries TurnTimeOutAction, and
 * in it a plate with the text.
 */
namespace Viruzurive.BattleScene;

public static class TurnTimerTemplate
{
    /// <summary>Adds the timer of the turn above the button that ends it.</summary>
    public static TurnTimeOutAction AddTurnTimer(this Transform canvas) =>
        Assembly
            .Run(() =>
            {
                SceneObject timer = canvas.AddPlace("TurnTimer").sceneObject;
                Image plate = timer.transform.AddPicture("hud/round", 100, 32, "Plate");
                timer.rectangle.Pin(new(1, 0), new(-24, 78), new(100, 32));
                Label text = plate.transform.AddText(TextStyles.Label with { Size = 15 }, align: new(.5f));
                text.rectangle.Stretch(14, 6, 14, 0);
                // The component sits on the outer object and switches only the plate, so its own
                // object stays active while the countdown is hidden.
                timer.Add(new TurnTimeOutAction { text = text, root = plate.sceneObject });
                return timer;
            })
            .Get<TurnTimeOutAction>();
}
