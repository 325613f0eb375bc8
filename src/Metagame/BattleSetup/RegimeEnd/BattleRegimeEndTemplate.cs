/*
 * Builds the window for the end of a run and gives the view the labels it fills in later, because
 * header, reached text and level number differ from run to run.
 */
namespace Viruzurive.Metagame.BattleSetup.RegimeEnd;

internal sealed class BattleRegimeEndTemplate : ViewTemplate<BattleRegimeEndView>
{
    private const float Rays = 250,
        Shield = 1.7f;

    public override string path => "Metagame/UI/Dialogs/TowerEndDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("TowerEndDialog", parent, width: 520);
        Label title = window.AddTitle();
        Label reached = window.content.AddText(TextStyles.Heading, align: new(.5f));
        RectTransform result = window.content.AddPlace("Result", 100, 150);
        // At 250 the glow is larger than its 100 by 150 place, so it spills over the edges around
        // the shield.
        result.AddPicture("mark/glow", Rays, Rays, "Glow").rectangle.Pin(new(.5f), Vector2.Zero, new(Rays));
        Image shield = result.AddPicture("mark/level/big", name: "Shield");
        shield.rectangle.Pin(new(.5f), Vector2.Zero, shield.rectangle.sizeDelta);
        shield.transform.localScale = new(Shield);
        // As a child of the shield the number grows with it: size 27 at scale 1.7 looks like about
        // 46.
        Label level = shield.transform.AddText(TextStyles.OnLevel with { Size = 27 }, align: new(.5f));
        level.rectangle.Stretch(0, 4, 0, 0);
        Label best = window.content.AddText(TextStyles.Label, "default/ID_REGIME_BEST_RESULT", new(.5f));
        Button read = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        BattleRegimeEndView view = window.top.Add(
            new BattleRegimeEndView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                header = title.Get<LocalizedText>(),
                reachedLabel = reached.Get<LocalizedText>(),
                levelNo = level,
                bestResultLabel = best.sceneObject,
            }
        );
        // Close also raises OnTakeRewards if the window was open, so the button needs no reward
        // call of its own.
        read.clicked = view.Close;
        return window.top;
    }
}
