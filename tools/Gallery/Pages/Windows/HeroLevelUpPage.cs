using Viruzurive.Engine.Stages;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The window for new levels, with three of them waiting. The player hasn't chosen yet.</summary>
public class HeroLevelUpPage : WindowPage
{
    public override string name => "hero-level-up";
    public override float seconds => 1.6f;

    protected override void Open(Stage stage, Transform canvas)
    {
        SampleRoster roster = new(stage, canvas);
        IHero hero = roster.Raise("IRIAM", 4);
        hero.experience = hero.GetPointsForLevel(7) + 9;
        roster.MakeLevelUp(seed: 3).ReturnToMetagame();
        stage.world.routines.Start(null, Play(roster));
    }

    private protected virtual IEnumerator Play(SampleRoster roster)
    {
        yield break;
    }
}

/// <summary>The window for new levels when the player has taken the second gift, after changing his mind once.</summary>
public sealed class HeroLevelUpTakenPage : HeroLevelUpPage
{
    public override string name => "hero-level-up-taken";

    private protected override IEnumerator Play(SampleRoster roster)
    {
        HeroesLevelUpView? view = null;
        while (view is null)
        {
            yield return null;
            view = roster.services.Get<HeroesLevelUpView>();
        }
        yield return Wait.Seconds(1.3f);
        view.OnFirstParameterClick();
        yield return Wait.Seconds(.4f);
        view.OnSecondParameterClick();
        yield return Wait.Seconds(.4f);
        view.OnAcceptButtonClicked();
    }
}
