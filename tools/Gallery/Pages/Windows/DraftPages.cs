using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Player.Arenas;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A draft's beginning: the choice of the second hero.</summary>
public class DraftPage(string pageName) : PursePage(pageName)
{
    public DraftPage()
        : this("draft") { }

    protected virtual string eventId => "FROM_A_HAT";

    protected override void Play(Stage stage)
    {
        IArenaEventAccessProvider provider = services.Require<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, eventId)!;
        provider.UnlockAccess();
        Give(2000, 40);
        Prepare(services.Require<IColliseumStorage>(nameof(ArenaMode.Colliseum)));
        provider.closestEvent!.Start(null);
        RunUntil(stage, () => SceneManager.Get is not null && services.Get<DraftRun>() is not null);
        stage.Run(2);
        Go(stage);
    }

    /// <summary>Stores how far the player has come in the draft.</summary>
    protected virtual void Prepare(IColliseumStorage storage) { }

    protected virtual void Go(Stage stage)
    {
        ChooseHeroView view = stage.world.scenes.Find<ChooseHeroView>()!;
        view.offer[1].card.clicked!();
        view.OkButtonClicked();
        stage.Run(1);
        view.offer[0].card.clicked!();
        stage.Run(1);
    }
}

/// <summary>The choice of a passive after a wave was won.</summary>
public sealed class DraftPassivePage() : DraftPage("draft-passive")
{
    protected override void Prepare(IColliseumStorage storage)
    {
        storage.SetAttackTeam(eventId, "WREN,ANKHAR,IRIAM");
        storage.SetCurrentWave(eventId, 4);
        storage.SetChosenPassives(eventId, "SANDWICH,LUGGAGE,BIG_LADLE");
    }

    protected override void Go(Stage stage) { }
}

/// <summary>A draft's battle, in which the rule of the match stands beside the menu.</summary>
public sealed class DraftWavePage() : DraftPage("draft-wave")
{
    protected override void Prepare(IColliseumStorage storage)
    {
        storage.SetAttackTeam(eventId, "WREN,ANKHAR,IRIAM");
        storage.SetCurrentWave(eventId, 0);
    }

    protected override void Go(Stage stage)
    {
        RunUntil(stage, () => SceneManager.Context?.activeUnit is not null);
        stage.Run(16);
    }
}

/// <summary>The card of a hero on offer. In a draft he has learnt nothing from the player.</summary>
public sealed class DraftedHeroPage() : DraftPage("draft-hero")
{
    protected override void Go(Stage stage)
    {
        stage.world.scenes.Find<ChooseHeroView>()!.offer.Cast<ChooseHeroPanel>().First().about.clicked!();
        stage.Run(1);
    }
}
