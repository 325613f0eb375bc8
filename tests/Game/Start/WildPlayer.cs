/*
 * Posts one random gesture into a running stage each time Click is called: move, press, perhaps a
 * pause and a drag, release, perhaps a turn of the wheel, then up to .15 seconds of play. The
 * choices are drawn from the Random that the caller hands in.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Game.Start;

/// <summary>
/// Clicks, holds and drags at random, mostly beside the right place. It answers every question with no, or it would sooner or later quit
/// the game.
/// </summary>
internal sealed class WildPlayer(GameStage game, Random random)
{
    private static readonly string[] refusals = ["ui/ID_NO", "default/ID_NO", "ui/ID_CANCEL"];

    public void Click()
    {
        Button[] buttons = [.. game.Stage.world.scenes.FindAll<Button>().Where(button => !CanvasGroup.Hides(button.transform))];
        Vector2 size = game.Stage.world.view.size,
            at = size * new Vector2(random.NextSingle(), random.NextSingle());
        // A refusal that is found beats the random point, so an open question is answered before
        // anything else is clicked.
        if (refusals.SelectMany(game.Stage.FindButtons).FirstOrDefault() is { } no)
            at = no.rectangle.worldMiddle;
        else if (buttons.Length > 0 && random.Next(3) == 0)
            at = buttons[random.Next(buttons.Length)].rectangle.worldMiddle;
        int pointer = random.Next(8) == 0 ? Pointer.Right : Pointer.Left;
        game.Stage.machine.input.Post(InputRecord.Move(at));
        game.Stage.machine.input.Post(InputRecord.Press(at, pointer));
        if (random.Next(4) == 0)
            game.Run(random.NextSingle());
        // The variable keeps the shift, up to a tenth of the view each way, so the release lands
        // where the drag ended.
        if (random.Next(3) == 0)
            game.Stage.machine.input.Post(
                InputRecord.Move(at += size * .2f * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f))
            );
        game.Stage.machine.input.Post(InputRecord.Release(at, pointer));
        if (random.Next(10) == 0)
            game.Stage.Wheel(at, random.Next(2) * 2 - 1);
        game.Run(random.NextSingle() * .15f);
    }
}
