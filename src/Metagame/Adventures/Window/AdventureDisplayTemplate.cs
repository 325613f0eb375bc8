/*
 * Builds the scene objects of the adventure's window and hands them to an AdventureDisplayView,
 * which fills them later. Build works from the outside in: the window, the stage with the hero,
 * the story column, the buttons, then the view. The view comes after its parts because its
 * required properties take them, and the click handlers come after the view because they call it.
 * The Add helpers return the labels and panels that the view has to reach again. Which parts are
 * seen is decided not here but by the view, from the adventure's state.
 */
using Viruzurive.Art.Titles;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Adventures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Adventures.Window;

/// <summary>Builds the window of an adventure: the hero at the left, his story at the right.</summary>
internal sealed class AdventureDisplayTemplate : ViewTemplate<AdventureDisplayView>
{
    /// <summary>
    /// FactWidth is shared by the caption and value of a fact and by the days label laid over one
    /// of them, so they stay aligned when it changes.
    /// </summary>
    private const float Width = 800,
        FactWidth = 126;

    /// <summary>
    /// AdventureDisplayViewHeader searches this table by type, so the order is free, but a type
    /// needs its own entry to get a look. AdventureType.None has none, and the header then keeps
    /// what it showed before.
    /// </summary>
    private static readonly AdventureDisplayViewHeaderBackgroundColor[] colors =
    [
        new(AdventureType.Ordinary, new(.55f, .72f, .47f, 1), "adventures/ID_KIND_ORDINARY", "UI/HeroStages/FEAT"),
        new(AdventureType.Rare, new(.40f, .58f, .86f, 1), "adventures/ID_KIND_RARE", "UI/HeroStages/WISE"),
        new(AdventureType.Epic, new(.64f, .44f, .84f, 1), "adventures/ID_KIND_EPIC", "UI/HeroStages/DAMNED"),
        new(AdventureType.Mythical, new(.94f, .58f, .26f, 1), "adventures/ID_KIND_MYTHICAL", "UI/HeroStages/NOMADS"),
    ];

    /// <summary>
    /// AdventuresComponentsLocator names the same path for the loader.
    /// </summary>
    public override string path => "Metagame/UI/Dialogs/AdventureDisplayView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("AdventureDisplayView", parent, Width);
        window.AddTitle("adventures/ID_ADVENTURES_MODE_INFO_HEADER");
        // Both halves take the height of the stage, so a change to HeroStages.Height moves the
        // story column too.
        Row halves = window.content.AddRow(22, "Halves").Taking(height: HeroStages.Height);
        Image stage = halves.transform.AddPlace("Stage", HeroStages.Width, HeroStages.Height).sceneObject.Add<Image>();
        // The hero and the notice made next share the stage, and the view's Fill shows one and
        // hides the other.
        StandingHeroView hero = stage.transform.AddStandingHero();
        (SceneObject wanted, Label restrictions) = AddWanted(stage.transform);

        // The parts below have fixed heights of 44 + 3 × 86 + 64 = 366 before the spaces between
        // them. Check that sum against HeroStages.Height when a height changes or a part is added.
        Column story = halves.transform.AddColumn(9, "Story").Taking(height: HeroStages.Height, share: 1);
        // This picture carries the header component further down, which tints the Image on its own
        // object; moving the component elsewhere would colour another picture or find none.
        Image band = story.transform.AddPicture("window/panel", name: "Kind").Taking(height: 44);
        // No key is given, since the kind isn't known yet. The header sets it through the label's
        // LocalizedText, which is fetched below.
        Label kind = band.transform.AddText(TextStyles.OnPicture, align: new(.5f));
        kind.rectangle.Stretch(12, 4, 12, 4);
        StoryLine request = AddLine(story.transform, "scroll"),
            postcard = AddLine(story.transform, "letter"),
            outcome = AddLine(story.transform, "city");
        Row facts = story.transform.AddRow(10, "Facts").Taking(height: 64);
        (_, Label experience) = AddFact(facts.transform, "adventures/ID_EXPERIENCE");
        (_, Label duration) = AddFact(facts.transform, "adventures/ID_DURATION");
        (SceneObject left, Label hours) = AddFact(facts.transform, "adventures/ID_TIME_LEFT");
        // Lies exactly over the hours label: same anchor, offset and size as the value in AddFact.
        // That works because AdventureDisplayViewTimeLabel switches on just one of the two.
        Label days = left.transform.AddText(TextStyles.RowTitle, align: new(.5f), name: "Days").Free();
        days.rectangle.Pin(new(.5f, 0), new(0, 8), new(FactWidth, 26));

        // All four buttons are built at once, and AdventureDisplayViewActionsPanel picks the ones
        // that suit the state.
        Transform buttons = window.AddButtons().transform;
        Button select = buttons.AddButton(ButtonKind.Main, "adventures/ID_SEND"),
            claim = buttons.AddButton(ButtonKind.Main, "adventures/ID_CLAIM");
        // Only finishing can be free, so its price panel is kept for hiding, while that of the
        // change button is dropped.
        Button refresh = buttons.AddButton(ButtonKind.Price, "adventures/ID_CHANGE"),
            finish = buttons.AddButton(ButtonKind.Price, "adventures/ID_FINISH");
        (_, Label refreshPrice) = AddPrice(refresh.transform);
        (SceneObject finishPanel, Label finishPrice) = AddPrice(finish.transform);
        // Shares the button with the price panel; the view's ShowPrice shows one of them,
        // depending on whether the price is "0".
        Label free = finish.transform.AddText(TextStyles.PriceButton, "adventures/ID_FREE", name: "Free");

        // Born invisible, since the texts are still empty: AdventureDisplay fills the view and
        // then opens it.
        AdventureDisplayView view = window.top.Add(
            new AdventureDisplayView
            {
                bornVisible = false,
                openSound = "open_adventures",
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                header = band.sceneObject.Add(
                    new AdventureDisplayViewHeader
                    {
                        colors = colors,
                        title = kind.Get<LocalizedText>(),
                        stage = stage.sceneObject.Add<LentPicture>(),
                    }
                ),
                experienceLabel = experience,
                restrictionsLabel = restrictions,
                descriptionLabel = request.text,
                postcard = postcard,
                outcome = outcome,
                refreshPriceLabel = refreshPrice,
                interruptionPriceLabel = finishPrice,
                interruptionPricePanel = finishPanel,
                freePriceLabel = free.sceneObject,
                restrictionsPanel = wanted,
                heroAvatar = hero,
                durationLabel = duration.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Chars }),
                actionsPanel = buttons.sceneObject.Add(
                    new AdventureDisplayViewActionsPanel
                    {
                        selectHeroButton = select.sceneObject,
                        refreshButton = refresh.sceneObject,
                        finishButton = finish.sceneObject,
                        claimButton = claim.sceneObject,
                    }
                ),
                timeLabel = left.Add(
                    new AdventureDisplayViewTimeLabel
                    {
                        daysTimerView = days.sceneObject.Add(new TextTimerView()),
                        hoursTimerView = hours.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Colon3 }),
                    }
                ),
            }
        );
        // The buttons call the view, which only raises events; the model behind AdventureDisplay
        // does the work.
        select.clicked = view.SelectHero;
        refresh.clicked = view.ChangeTask;
        finish.clicked = view.InterruptTask;
        claim.clicked = view.ClaimReward;
        Button about = stage.transform.AddIconButton("button/square", "info", view.ShowAdventuresInfo, "About");
        about.sceneObject.rectangle.Pin(new(0, 1), new(14, -14), new(40));
        window.AddClose(view.Close);
        // The object that carries the view, not the inner content, has to be returned as the root
        // of the window.
        return window.top;
    }

    /// <summary>Adds the notice that says which hero is wanted. It stands in his place until he is chosen.</summary>
    private static (SceneObject Panel, Label Restrictions) AddWanted(Transform stage)
    {
        Image notice = stage.AddPicture("window/panel", name: "Wanted");
        // Leaves 60 of the stage's width free, 30 on either side when centred.
        notice.rectangle.Pin(new(.5f), Vector2.Zero, new(HeroStages.Width - 60, 190));
        Column column = notice.sceneObject.Add(
            new Column
            {
                margins = new(14),
                gap = 8,
                alignment = new(.5f),
            }
        );
        RectTransform place = column.transform.AddPlace("Icon", 46, 46);
        place.AddIcon("hero", "/large").rectangle.Pin(new(.5f), Vector2.Zero, new(46));
        column.transform.AddText(TextStyles.Heading, "adventures/ID_WHO", new(.5f));
        // The panel is returned along with the label so that the whole notice, icon and heading
        // included, can be hidden once a hero has been chosen.
        return (notice.sceneObject, column.transform.AddText(TextStyles.Body, align: new(.5f), wraps: true, name: "Restrictions"));
    }

    /// <summary>
    /// Makes one part of the story, an icon beside a text. The icon's name also names the object,
    /// so the three lines can be told apart in the scene.
    /// </summary>
    private static StoryLine AddLine(Transform story, string icon)
    {
        // The height is fixed, so the line takes the same room whether its text is empty or long.
        Image paper = story.AddPicture("window/panel", name: icon).Taking(height: 86);
        Row line = paper.sceneObject.Add(
            new Row
            {
                margins = new(14, 6),
                gap = 12,
                alignment = new(0, .5f),
                fillsAcross = false,
            }
        );
        Image sign = line.transform.AddIcon(icon);
        // StoryLine gets the paper and the icon as well as the text, because Tell dims them while
        // there is no story. The text takes the width that the icon leaves.
        return paper.sceneObject.Add(
            new StoryLine
            {
                paper = paper,
                icon = sign,
                text = line.transform.AddText(TextStyles.Body, wraps: true).Taking(share: 1),
            }
        );
    }

    /// <summary>
    /// The key serves as both the object's name and the caption. The well is returned for the time
    /// left, which needs a second label and has to be hidden as a whole; the other two facts use
    /// the value alone.
    /// </summary>
    private static (SceneObject Well, Label Value) AddFact(Transform facts, string key)
    {
        Image well = facts.AddPicture("window/well", name: key).Taking(height: 64, share: 1);
        well.transform.AddText(TextStyles.Quiet, key, new(.5f), name: "Caption").rectangle.Pin(new(.5f, 1), new(0, -8), new(FactWidth, 22));
        Label value = well.transform.AddText(TextStyles.RowTitle, align: new(.5f), name: "Value");
        value.rectangle.Pin(new(.5f, 0), new(0, 8), new(FactWidth, 26));
        return (well.sceneObject, value);
    }

    /// <summary>
    /// Puts the coin and the number in one row, so that hiding the returned panel hides both and no
    /// lone coin stays beside the word for free.
    /// </summary>
    private static (SceneObject Panel, Label Price) AddPrice(Transform button)
    {
        Row price = button.AddRow(4, "Price");
        price.growsWide = true;
        price.transform.AddIcon("gold", "/small");
        return (price.sceneObject, price.transform.AddText(TextStyles.PriceButton));
    }
}
