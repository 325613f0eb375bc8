using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.BattleSetup.RegimeEnd;

internal sealed class BattleRegimeEndTemplate : ViewTemplate<BattleRegimeEndView>
{
    private const float Rays = 200,
        Shield = 1.4f;

    public override string path => "Metagame/UI/Dialogs/TowerEndDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("TowerEndDialog", parent, RewardsList.LeastWidth);
        Label title = window.AddTitle();
        Label reached = window.content.AddText(TextStyles.Heading, align: new(.5f));
        RectTransform result = window.content.AddPlace("Result", 100, 116);
        result.AddPicture("mark/glow", Rays, Rays, "Glow").rectangle.Pin(new(.5f), Vector2.Zero, new(Rays));
        Image shield = result.AddPicture("mark/level/big", name: "Shield");
        shield.rectangle.Pin(new(.5f), Vector2.Zero, shield.rectangle.sizeDelta);
        shield.transform.localScale = new(Shield);
        Label level = shield.transform.AddText(TextStyles.OnLevel with { Size = 27 }, align: new(.5f));
        level.rectangle.Stretch(0, 4, 0, 0);
        Label best = window.content.AddText(TextStyles.Label, "default/ID_REGIME_BEST_RESULT", new(.5f));
        Label note = window.AddRewardsNote();
        ScrollRewardView prizes = window.AddRewards(title);
        Button take = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_TAKE");
        BattleRegimeEndView view = window.top.Add(
            new BattleRegimeEndView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                rewardView = prizes,
                note = note,
                reachedLabel = reached.Get<LocalizedText>(),
                levelNo = level,
                bestResultLabel = best.sceneObject,
            }
        );
        take.clicked = view.TakeRewardsButtonClicked;
        return window.top;
    }
}
