/*
 * Builds a sample roster on the canvas and shows cards for its heroes. The basic page raises one
 * hero to a level, dresses him and hands him to the second Open, which picks the kind of card.
 * Subclasses replace either the whole sequence or only that last step, so the short card gets the
 * same dressed hero as the full one.
 */
using Viruzurive.BattleScene;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A hero's card, with equipment in the slots that are open.</summary>
public class HeroCardPage : WindowPage
{
    public override string name => "hero-card";

    protected virtual string heroId => "WREN";
    protected virtual int level => 11;

    protected override void Open(Stage stage, Transform canvas)
    {
        SampleRoster roster = new(stage, canvas);
        IHeroInfoDisplay cards = roster.MakeCards();
        IHero hero = roster.Raise(heroId, level);
        roster.Dress(hero);
        Open(cards, hero, roster);
    }

    protected virtual void Open(IHeroInfoDisplay cards, IHero hero, SampleRoster roster) =>
        cards.ShowFullInfo(
            new(hero, roster.Health, showInventoryInfo: true, allowSkinsChange: true, rerollAvailable: true, levelUpAvailable: true)
        );
}

/// <summary>The page of a hero's card with his history.</summary>
public sealed class HeroStoryPage : HeroCardPage
{
    public override string name => "hero-story";

    protected override void Open(Stage stage, Transform canvas)
    {
        base.Open(stage, canvas);
        // The base call has only just asked for the card, so the stage runs on before the click
        // looks for the button on it.
        stage.Run(.6f);
        stage.Click("default/ID_HERO_STORY");
    }
}

/// <summary>The short card beside a hero whom the player holds.</summary>
public sealed class HeroShortCardPage : HeroCardPage
{
    public override string name => "hero-card-short";

    protected override void Open(IHeroInfoDisplay cards, IHero hero, SampleRoster roster) =>
        cards.ShowShortInfo(
            new(
                hero,
                roster.Health,
                showInventoryInfo: true,
                heroIsMercenary: false,
                allowSkinsChange: false,
                Alignment.Center,
                singleMode: false,
                rerollAvailable: false,
                levelUpAvailable: false
            )
        );
}

/// <summary>All heroes one after the other, a second each, at levels that show all of the card.</summary>
public sealed class HeroCardsPage : HeroCardPage
{
    private const float Seconds = 1;

    public override string name => "hero-cards";

    protected override void Open(Stage stage, Transform canvas)
    {
        SampleRoster roster = new(stage, canvas);
        IHeroInfoDisplay cards = roster.MakeCards();
        // The cards change in a routine, because each one has to stay while the stage goes on
        // running.
        stage.world.routines.Start(null, ShowAll());

        IEnumerator ShowAll()
        {
            int level = 1;
            foreach (IHero hero in roster.Heroes.userHeroes)
            {
                roster.Raise(hero.id, level);
                roster.Dress(hero);
                Open(cards, hero, roster);
                yield return Wait.Seconds(Seconds);
                // Steps by four and wraps after 25: 1, 5, 9, 13, 17, 21, 25, then 4, 8 and so on
                // to 28, then 7. After the first hero, levels stay within 4 to 28.
                level = level % 25 + 4;
            }
        }
    }
}
