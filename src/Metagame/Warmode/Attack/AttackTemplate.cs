/*
 * Builds the attack window from top to bottom and joins its parts to the views that run it. Each
 * part that changes later is kept in a local variable. These are then handed to UserTeamView for
 * the player's team, to PickTeamAnimationHint for the lesson and to AttackView for the rest. The
 * views come last because they take finished parts, and the clicks come after AttackView because
 * they call its methods.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.ProvinceData;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <summary>
/// The layout of the attack window: both teams at the top, the helpers that can be taken along in the middle, and the reward below.
/// </summary>
internal sealed class AttackTemplate : ViewTemplate<AttackView>
{
    /// <summary>
    /// Places on each side. It has to match the team size of 3 that AttackModel gives to its base
    /// class, or a hero would have no place to stand.
    /// </summary>
    private const int Places = 3;
    /// <summary>
    /// Spoils is the exact sum of what stands in that row. On the left it is 22 for the words, a
    /// gap of 4 and 72 for the incomes; on the right 38 for the prize, a gap of 4 and 56 for the
    /// button. Both make 98, so a change to one part needs a change to the others.
    /// </summary>
    private const float Wide = 900,
        High = 688,
        Spoils = 98;

    public override string path => "Metagame/UI/Widgets/AttackWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("AttackWidget", parent, Wide, mostHeight: High);
        window.column.gap = 5;
        Label title = window.AddTitle();

        Row sides = window.content.AddRow(10, "Sides").Taking(height: TeamPortraits.SideHeight);
        // Both sides have a share of 1, so they divide equally the width that the icon between
        // them leaves.
        Transform ours = sides.transform.AddSide("window/ribbon/ours", "default/ID_ATTACK_TEAM", share: 1);
        sides.transform.AddIcon("attack", "/large");
        Transform theirs = sides.transform.AddSide("window/ribbon/theirs", "default/ID_ATTACK_DEFENDERS", share: 1);
        // The same places go to the team view and to the hint below, so the hint points at the
        // real ones.
        UserHeroAvatar[] team =
        [
            .. Enumerable.Range(1, Places).Select(place => ours.AddUserHeroAvatar($"AttackAvatar{place}", hasTitle: true, stands: true)),
        ];
        ImageMiniAvatarView[] defenders =
        [
            .. Enumerable.Range(1, Places).Select(place => theirs.AddDefender($"Defender{place}", stands: true)),
        ];

        window.content.AddCompanyLine();
        CustomScrollRect heroes = window.content.AddHeroes();
        // Stands in the same list as the player's heroes, whose portraits are made from the
        // template given to UserTeamView.
        MercenaryHeroAvatar mercenary = heroes.content.AddMercenary("Mercenary");

        Row spoils = window.content.AddRow(14, "Spoils").Taking(height: Spoils);
        Column yields = spoils.transform.AddColumn(4, "Yields").Taking(height: Spoils, share: 1);
        Row words = yields.transform.AddRow(14, "Words").Taking(height: 22);
        words.alignment = new(0, .5f);
        words.transform.AddText(TextStyles.RowTitle, "default/ID_ATTACK_INCOME");
        // The text is fixed here; the view receives only the object that bears it.
        Label last = words.transform.AddText(TextStyles.Quiet, "default/ID_LAST_PROVINCE_INFO", name: "Last");
        Row wells = yields.transform.AddRow(10, "Incomes").Taking(height: 72);
        wells.alignment = new(0, .5f);
        // Two panels of 274 and the gap of 10 take 558 of the width, and what is left of the
        // column stays empty.
        IncomePanel[] incomes = [wells.transform.AddIncomePanel("First"), wells.transform.AddIncomePanel("Second")];
        foreach (IncomePanel income in incomes)
            income.Taking(width: 274, height: 72);

        Column end = spoils.transform.AddColumn(4, "End").Taking(width: KitButtons.Widest, height: Spoils);
        end.alignment = new(.5f, 0);
        // The reward's 21 and the 17 of the line below it fill the 38 exactly, with no gap.
        Column prize = end.transform.AddColumn(0, "Prize").Taking(width: KitButtons.Widest, height: 38);
        Row won = prize.transform.AddRow(8, "Reward").Taking(height: 21);
        won.transform.AddText(TextStyles.Label, "default/ID_ATTACK_REWARD");
        Label reward = won.transform.AddText(TextStyles.Label, name: "Things");
        // The height is fixed, so the button below keeps its place when the text is empty.
        Label lackOfRoom = prize.transform.AddText(TextStyles.Quiet, align: new(.5f), name: "LackOfRoom").Taking(height: 17);
        Button go = end.transform.AddButton(ButtonKind.Main, "ui/ID_ATTACK", name: "Play").Taking(width: 200, height: 56);

        // Belongs to the window's top and not to a row, so it can be moved freely over the others.
        // Its picture lets the pointer through, or it would cover the place beneath it.
        UserHeroAvatar pulled = window.top.transform.AddUserHeroAvatar("Pulled");
        pulled.sceneObject.Get<Image>().blocksPointer = false;
        UserTeamView userTeam = window.top.Add(
            new UserTeamView
            {
                attackTeam = team,
                userHeroes = heroes.content,
                userHeroPortraitTemplate = static list => list.AddUserHeroAvatar("Hero", hasTitle: true),
                avatarPlacement = pulled,
                mercenariesItem = mercenary,
            }
        );
        // A place without size that only carries the hand, so it takes no room in the layout.
        RectTransform hint = window.top.transform.AddPlace("Hint", 0, 0);
        Image hand = hint.AddPicture("lesson/hand", name: "Hand");
        hint.sceneObject.Add(
            new PickTeamAnimationHint
            {
                id = "PickTeam",
                hintObjects = [hand.sceneObject],
                hand = hand,
                heroesParent = heroes.content,
                attackTeamPlaces = team,
            }
        );
        // Born hidden, like the other windows here, so nothing is seen before it has been filled
        // and opened.
        AttackView view = window.top.Add(
            new AttackView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                defenders = defenders,
                attackTeam = userTeam,
                playButton = go.sceneObject.Add(new PlayButton { button = go }),
                provinceName = title.Get<LocalizedText>(),
                incomePanels = incomes,
                lastProvinceInfo = last.sceneObject,
                reward = reward,
                lackOfRoom = lackOfRoom,
            }
        );
        // PlayButton receives the button itself, but the click goes directly to the view.
        go.clicked = view.OnPlayButtonClicked;
        window.AddClose(view.Close);
        return window.top;
    }
}
