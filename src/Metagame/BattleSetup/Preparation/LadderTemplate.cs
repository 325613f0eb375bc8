/*
 * Builds the window in code, from the frame inwards: the title, a body with both teams beside a
 * column of floors, and a bottom row with the rewards and the start button. Build first makes the
 * visible parts, then gathers them into components such as UserTeamView and RewardView, and hands
 * these to Create, where a derived class makes its own view. The buttons are connected last,
 * because their handlers belong to that view. AddFloors, AddFloor and AddReward each build one
 * repeated piece and return the component that holds it.
 */
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>
/// The window before a tower floor or an arena wave: both teams at the top, the player's other heroes in the middle, the rewards at the
/// bottom.
/// </summary>
/// <param name="titleId">The key of the title, whose text contains "{NUMBER}".</param>
/// <param name="places">How many heroes there is room for on each side.</param>
/// <param name="rewardId">The key of the words before the rewards.</param>
internal abstract class LadderTemplate<TView>(string titleId, int places, string rewardId = "default/ID_ATTACK_REWARD")
    : ViewTemplate<TView>
    where TView : LadderView
{
    /// <summary>
    /// The number of reward places built in advance, whatever the battle gives.
    /// </summary>
    private const int Rewards = 4;
    /// <summary>
    /// Spoils is the height of the bottom row and also of each reward in it, so changing it moves
    /// the space between a reward's icon and its amount too.
    /// </summary>
    private const float Wide = 860,
        Spoils = 72,
        RewardWords = 136;

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new(typeof(TView).Name, parent, Wide);
        window.column.gap = 10;
        Label title = window.AddTitle(titleId);

        Row body = window.content.AddRow(10, "Body");
        body.fillsAcross = true;
        Column teams = body.transform.AddColumn(10, "Teams").Taking(share: 1);
        Row sides = teams.transform.AddRow(2, "Sides").Taking(height: TeamPortraits.SideHeight);
        Transform ours = sides.transform.AddSide("window/ribbon/ours", "default/ID_ATTACK_TEAM", share: 1);
        sides.transform.AddIcon("attack", "/large");
        Transform theirs = sides.transform.AddSide("window/ribbon/theirs", "default/ID_ATTACK_OPPONENTS", share: 1);
        // The spread runs the query at once and only once, so each avatar is added a single time
        // and the array keeps their order. The names count from 1: three places give AttackAvatar1
        // to AttackAvatar3.
        UserHeroAvatar[] team =
        [
            .. Enumerable.Range(1, places).Select(place => ours.AddUserHeroAvatar($"AttackAvatar{place}", hasTitle: true, stands: true)),
        ];
        ImageMiniAvatarView[] defenders =
        [
            .. Enumerable.Range(1, places).Select(place => theirs.AddDefender($"Defender{place}", stands: true)),
        ];
        // ConnectCompany looks for this line with Single, so a second one in the same window would
        // make it throw.
        teams.transform.AddCompanyLine();
        CustomScrollRect heroes = teams.transform.AddHeroes();
        LadderFloors floors = AddFloors(body.transform);

        Row spoils = window.content.AddRow(14, "Spoils").Taking(height: Spoils);
        // Left empty here and passed to Create, so that a derived class can put its button before
        // the words and the rewards.
        Transform corner = spoils.transform.AddRow(0, "Corner").transform;
        Label words = spoils
            .transform.AddText(TextStyles.RowTitle, rewardId, new(1, .5f), wraps: true)
            .Taking(width: RewardWords, share: 1);
        Row won = spoils.transform.AddRow(8, "Reward").Taking(height: Spoils);
        won.alignment = new(0, .5f);
        // Four places of 62 with three gaps of 8 need 272 of the row's width.
        RewardItem[] items = [.. Enumerable.Range(0, Rewards).Select(_ => AddReward(won.transform))];
        Button go = spoils.transform.AddButton(ButtonKind.Main, "ui/ID_ATTACK", name: "Play");
        go.isDefault = false; // the next floor comes by itself, and whoever presses Enter to be rid of it wants no fight
        (go.sceneObject.Get<Row>().mostSize, go.sceneObject.Get<Row>().leastSize) = (new(KitButtons.Widest, 56), new(180, 56));

        UserHeroAvatar pulled = window.top.transform.AddUserHeroAvatar("Pulled");
        // This avatar is added to the top of the window, apart from the rows, and must let the
        // pointer through to what lies beneath it.
        pulled.sceneObject.Get<Image>().blocksPointer = false;
        // No avatars are made here for the heroes in the list. The view gets the list's content
        // and a function that adds one avatar to it, which is static because it needs nothing from
        // this method.
        UserTeamView userTeam = window.top.Add(
            new UserTeamView
            {
                attackTeam = team,
                userHeroes = heroes.content,
                userHeroPortraitTemplate = static list => list.AddUserHeroAvatar("Hero", hasTitle: true),
                avatarPlacement = pulled,
            }
        );
        TView view = window.top.Add(
            Create(
                new(
                    window.animatedPart,
                    defenders,
                    userTeam,
                    go.sceneObject.Add(new PlayButton { button = go }),
                    title.Get<LocalizedText>(),
                    floors,
                    words.Get<LocalizedText>(),
                    won.sceneObject.Add(new RewardView { rewardItems = items })
                ),
                corner
            )
        );
        // Possible only now, since both handlers are methods of the view that Create has just
        // returned.
        go.clicked = view.OnPlayButtonClicked;
        window.AddClose(view.Close);
        return window.top;
    }

    /// <param name="corner">A corner of the window with room for a button.</param>
    protected abstract TView Create(LadderParts parts, Transform corner);

    private static LadderFloors AddFloors(Transform parent)
    {
        Image well = parent.AddSurface("window/well", "Floors").Taking(width: 96);
        Column column = well.sceneObject.Add(
            new Column
            {
                gap = 2,
                alignment = new(.5f),
                fillsAcross = false,
            }
        );
        // The floor at index Shown / 2 is the next one, by whole division. If Shown were 5, that
        // would be index 2, with two floors on either side; an even number has no exact middle,
        // and 4 would give the third.
        return well.sceneObject.Add(
            new LadderFloors
            {
                floors = [.. Enumerable.Range(0, LadderFloors.Shown).Select(i => AddFloor(column.transform, i == LadderFloors.Shown / 2))],
            }
        );
    }

    /// <summary>
    /// The next floor differs only in its bigger mark and number; the tick is added to every floor.
    /// </summary>
    private static LadderFloor AddFloor(Transform column, bool isNext)
    {
        Image shield = column.AddPicture(isNext ? "mark/level/big" : "mark/level", name: "Floor");
        Label number = shield.transform.AddText(TextStyles.OnLevel with { Size = isNext ? 27 : 18 }, align: new(.5f));
        number.rectangle.Stretch(0, 4, 0, 0);
        Image won = shield.transform.AddIcon("tick", "/small", "Won");
        // Pin also sets the size, so the icon's own size is passed back to keep it.
        won.rectangle.Pin(new(1, 0), new(8, -2), won.rectangle.sizeDelta);
        return new(shield, number, won.sceneObject);
    }

    /// <summary>
    /// The icon is pinned to one end of the place and the amount to the other. Their heights, 46
    /// and 22, take 68 of the 72, which leaves 4 between them; a larger icon or text would make
    /// them overlap.
    /// </summary>
    private static RewardItem AddReward(Transform row)
    {
        RectTransform place = row.AddPlace("Reward", 62, Spoils);
        // Put on the whole place and not on the icon, so that the amount belongs to the touched
        // area too.
        place.sceneObject.Add<TouchArea>();
        Image icon = place.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(46));
        Label amount = place.AddText(TextStyles.Label, align: new(.5f), name: "Amount");
        amount.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(62, 22));
        // The tooltip's align and pivot name opposite edges, so it stands beside the reward and
        // doesn't cover it.
        return place.sceneObject.Add(
            new RewardItem
            {
                icon = icon,
                amount = amount,
                showAmountOfOne = false,
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
            }
        );
    }
}
