using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Gallery.Pages;

/// <summary>The set-up of a single battle, while the mouse rests on a fighter who could be chosen.</summary>
public sealed class SkirmishRestPage : SkirmishPage
{
    public override string name => "skirmish-rest";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        HeroCard card = stage.world.scenes.Find<UiLevelConfig>()!.unitRoot.sceneObject.FindAll<HeroCard>().ElementAt(1);
        stage.machine.input.Post(InputRecord.Move(card.portrait.rectangle.ToWorld(card.portrait.rectangle.rect.Middle)));
        stage.Run(1);
    }
}

/// <summary>The set-up of a single battle when the search finds no fighter.</summary>
public sealed class SkirmishNobodyPage : SkirmishPage
{
    public override string name => "skirmish-nobody";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        UiLevelConfig screen = stage.world.scenes.Find<UiLevelConfig>()!;
        screen._filterText.text = "zzz";
        screen._filterText.changed?.Invoke("zzz");
        stage.Run(.3f);
    }
}
