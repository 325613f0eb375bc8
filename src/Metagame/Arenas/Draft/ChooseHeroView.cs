/*
 * Shows the heroes on offer and those who are in the team already. ChooseHeroTemplate builds the
 * window once, with a fixed number of cards and portraits; ChooseHeroController then fills it
 * through FillWithHeroes and ShowTeam before each pick and opens it. Cards and portraits are
 * reused: those without a hero are switched off, not destroyed. The buttons and the choice itself
 * belong to DraftOfferView, from which the view is derived.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Portraits;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Arenas.Draft;

public sealed class ChooseHeroView : DraftOfferView
{
    /// <summary>The heroes who are in the team already. The row is shown once there is one.</summary>
    public required ImageMiniAvatarView[] team { get; init; }

    protected override string nothingChosenId => "arena/ID_CHOOSE_HERO_FIRST";

    public void FillWithHeroes(IReadOnlyList<IHero> heroes)
    {
        // Goes over the cards, not the heroes, so that cards left from a fuller offer are hidden.
        // With two heroes and three cards the third is switched off; heroes beyond the last card
        // would not be shown.
        for (int i = 0; i < offer.Length; i++)
        {
            offer[i].sceneObject.active = i < heroes.Count;
            // The base class knows its cards as OfferCard. The cast holds as long as the window is
            // built with ChooseHeroPanel cards, as the template does.
            if (i < heroes.Count)
                ((ChooseHeroPanel)offer[i]).ShowWith(heroes[i]);
        }
    }

    public void ShowTeam(IReadOnlyList<IHero> heroes)
    {
        // The row is found as the parent of the first portrait, so there must be at least one, and
        // the portraits must lie directly in the row. Its label is hidden together with them.
        team[0].transform.parent!.sceneObject.active = heroes.Count > 0;
        for (int i = 0; i < team.Length; i++)
        {
            team[i].sceneObject.active = i < heroes.Count;
            if (i >= heroes.Count)
                continue;
            team[i].sceneObject.name = heroes[i].id;
            heroes[i].miniAvatarResource.ConnectToPortrait(team[i]);
        }
    }
}

/// <summary>The card of a hero on offer: how he looks, and what he is.</summary>
public sealed class ChooseHeroPanel : OfferCard
{
    public required StandingHeroView avatar { get; init; }
    public required LocalizedText heroName { get; init; }

    /// <summary>The hero's class, race and kindred.</summary>
    public required Image[] traits { get; init; }

    public void ShowWith(IHero hero)
    {
        id = hero.id;
        // The short name wins if there is one. Null and an empty text both lead to the full name.
        heroName.key = hero.shortNameId is { Length: > 0 } shortName ? shortName : hero.nameId;
        hero.avatarResource.ConnectToPortrait(avatar);
        (traits[0].sprite, traits[1].sprite, traits[2].sprite) = (hero.heroClass?.icon, hero.heroRace?.icon, hero.heroKindred?.icon);
    }
}

/// <summary>
/// Builds the window from code and returns its top object, with the view attached. Order matters
/// here: cards, portraits and buttons must exist before the view is created, since it takes them as
/// required properties.
/// </summary>
internal sealed class ChooseHeroTemplate : ViewTemplate<ChooseHeroView>
{
    private const int Offered = 3;
    /// <summary>
    /// The picture's place is higher than the figure by HatRoom: 200 + 24 = 224.
    /// </summary>
    private const float FigureHeight = 200,
        HatRoom = 24,
        TraitSize = 34;
    private static readonly Vector2 card = new(208, 338);

    public override string path => "Metagame/UI/Dialogs/ChooseHeroDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ChooseHeroDialog", parent, 760);
        window.AddTitle("arena/ID_CHOOSE_HERO_TITLE");
        Row offer = window.content.AddRow(14, "Offer").Taking(height: card.Y);
        ChooseHeroPanel[] heroes = [.. Enumerable.Range(0, Offered).Select(_ => AddHero(offer.transform))];
        Row drawn = window.content.AddRow(12, "Team").Taking(height: TeamPortraits.Size);
        drawn.alignment = new(.5f);
        drawn.transform.AddText(TextStyles.Label, "arena/ID_CHOSEN_HEROES");
        // Makes one portrait fewer than the team has places. When the last hero is chosen the
        // controller closes the window, so a full team is not shown here.
        ImageMiniAvatarView[] team =
        [
            .. Enumerable.Range(1, DraftRun.TeamSize - 1).Select(_ => drawn.transform.AddDefender("Drawn", false, "portrait/ours/team")),
        ];
        (Button about, Button reset, Button ok) = window.AddOfferButtons();
        window
            .top.Add(
                new ChooseHeroView
                {
                    bornVisible = false,
                    fadeBackground = true,
                    ignoreBackButton = true,
                    animatedPart = window.animatedPart,
                    offer = heroes,
                    team = team,
                    okButton = ok,
                    resetButton = reset,
                    resourcePanels = window.top.transform.AddPurse(ColliseumResetModel.supportedCurrencies),
                }
            )
            .Listen(about);
        return window.top;
    }

    /// <summary>
    /// Makes one empty card. The hero's picture, name and traits come later, from ShowWith, each
    /// time the card gets another hero.
    /// </summary>
    private static ChooseHeroPanel AddHero(Transform offer)
    {
        Button button = offer.AddOfferCard(card);
        button.sceneObject.Get<Column>().gap = 16; // a staff reaches lower than the feet
        FigureImage figure = button
            .transform.AddPlace("Figure", card.X - 20, FigureHeight + HatRoom)
            .sceneObject.Add(new FigureImage { height = FigureHeight });
        figure.sceneObject.Add<LentFigure>();
        // The name is 20 narrower than the card, 188 of 208, the same width as the figure's place
        // above it.
        Label name = button.transform.AddText(TextStyles.RowTitle, align: new(.5f)).Taking(width: card.X - 20);
        Row traits = button.transform.AddRow(8, "Traits");
        // Room for three signs and the two gaps of 8 between them: 3 * 34 + 16 = 118. Another sign
        // would need this sum, the range below and ShowWith changed together.
        traits.rectangle.sizeDelta = new(3 * TraitSize + 16, TraitSize);
        // The order of the signs is fixed by ShowWith, which puts class, race and kindred into
        // places 0, 1 and 2.
        Image[] signs =
        [
            .. Enumerable.Range(0, 3).Select(_ => traits.transform.AddPlace("Trait", TraitSize, TraitSize).sceneObject.Add<Image>()),
        ];
        return button.sceneObject.Add(
            new ChooseHeroPanel
            {
                card = button,
                selectedRibbon = button.AddTick(),
                avatar = figure.sceneObject.Add(new StandingHeroView { figure = figure }),
                heroName = name.Get<LocalizedText>(),
                traits = signs,
                about = button.transform.AddCornerButton("info", "About"),
            }
        );
    }
}
