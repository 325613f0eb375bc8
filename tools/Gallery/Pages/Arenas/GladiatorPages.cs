using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas.Gladiators;

namespace Viruzurive.Gallery.Pages.Arenas;

/// <summary>The betting window, with two teams, a stake, and a jackpot that is half full.</summary>
public class GladiatorsPage(string pageName) : ArenaPage(pageName)
{
    public GladiatorsPage()
        : this("gladiators") { }

    protected virtual int coins => 34;

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        GladiatorModel model = services.Require<GladiatorModel>();
        model.StartSession();
        IGladiatorStorage storage = services.Require<IGladiatorStorage>();
        storage.SetTeam("THE_FIRST_THREE");
        storage.SetBet("SILVER");
        storage.SetJackpotValue(coins);
        model.SetBetSelectionStatus(GladiatorBetSelectionStatus.BET1);
        stage.world.scenes.Find<ArenaView>()!.OnGladiatorPanelClick();
        stage.Run(1.2f);
    }
}

/// <summary>The betting window with a full jackpot.</summary>
public sealed class GladiatorsJackpotPage() : GladiatorsPage("gladiators-jackpot")
{
    protected override int coins => 65;
}

/// <summary>The reward from the full jackpot.</summary>
public sealed class GladiatorsPrizePage() : GladiatorsPage("gladiators-prize")
{
    protected override int coins => 65;

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click("arena/ID_GLADIATOR_COLLECT");
        stage.Run(6);
    }
}

/// <summary>The result of a bet whose fight the player didn't watch.</summary>
public sealed class GladiatorsResultPage() : GladiatorsPage("gladiators-result")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click("arena/ID_GLADIATOR_RESULT");
        GladiatorModel model = services.Require<GladiatorModel>();
        for (stage.Run(2); model.GetSessionStatus() == GladiatorSessionStatus.STARTED; stage.Run(.02f)) { }
        stage.Run(1);
    }
}

/// <summary>The fight on which the player has bet, while he watches it.</summary>
public sealed class GladiatorsFightPage() : GladiatorsPage("gladiators-fight")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click("arena/ID_GLADIATOR_WATCH");
        stage.Run(16, framesPerSecond: 20);
    }
}

/// <summary>The break between two fights, in which no bets are taken.</summary>
public sealed class GladiatorsRestPage() : GladiatorsPage("gladiators-rest")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        services.Require<GladiatorModel>().RefuseSession();
        stage.Run(2);
    }
}

/// <summary>A gladiator's card, which opens by the sign on his portrait.</summary>
public sealed class GladiatorsCardPage() : GladiatorsPage("gladiators-card")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.world.scenes.Find<GladiatorView>()!.attackers.abouts[0].clicked!();
        stage.Run(2);
    }
}
