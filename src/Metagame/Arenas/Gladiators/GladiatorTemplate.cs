/*
 * Builds the window for gladiator bets in code. On the left stand the two sides with the stakes
 * below them, on the right the jar with the prize, and at the bottom the buttons. The parts are
 * made first and then given to a GladiatorView, which needs them when it is created; the buttons
 * that call the view's methods are linked after that. What is shown or hidden later is up to the
 * view, so parts that exclude each other are built here side by side.
 */
using Viruzurive.Art.Arenas;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Arenas.Gladiators;

internal sealed class GladiatorTemplate : ViewTemplate<GladiatorView>
{
    /// <summary>
    /// The number of portraits made for each side. GladiatorSide.Show hides those without a hero
    /// and leaves out heroes beyond this number, so a larger team needs a larger value here.
    /// </summary>
    private const int MostInTeam = 3;
    private const float Wide = 904,
        SideHeight = 162,
        StakeHeight = 58,
        JarWidth = 190;

    public override string path => "Metagame/UI/Widgets/GladiatorWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("GladiatorWidget", parent, Wide);
        window.AddTitle("arena/ID_GLADIATORS_TITLE");
        Row all = window.content.AddRow(24, "All").Taking(height: 312);
        Column bet = all.transform.AddColumn(10, "Bet").Taking(share: 1);
        bet.transform.AddText(TextStyles.Heading with { Size = 20 }, "arena/ID_GLADIATOR_SIDES", new(.5f));
        Row sides = bet.transform.AddRow(16, "Sides").Taking(height: SideHeight);
        GladiatorSide attackers = AddSide(sides.transform, "Attackers", "portrait/ours/team"),
            defenders = AddSide(sides.transform, "Defenders", "portrait/theirs/team");
        // The paid stakes and the free one have areas of their own, but GladiatorView.UpdateView
        // shows just one of the two at a time.
        Column paid = AddStakes(bet.transform, "arena/ID_GLADIATOR_STAKE"),
            free = AddStakes(bet.transform, "arena/ID_GLADIATOR_FREE_STAKE");
        Row stakes = paid.transform.AddRow(12, "Stakes").Taking(height: StakeHeight),
            gift = free.transform.AddRow(name: "Gift").Taking(height: StakeHeight);
        stakes.alignment = gift.alignment = new(.5f);

        Column pot = all.transform.AddColumn(4, "Pot").Taking(JarWidth);
        (pot.alignment, pot.fillsAcross) = (new(.5f, 1), false);
        pot.transform.AddText(TextStyles.Heading with { Size = 20 }, "arena/ID_GLADIATOR_JACKPOT", new(.5f));
        JarView jar = AddJar(pot.transform);
        Row prize = pot.transform.AddRow(8, "Prize").Taking(height: 62);
        prize.alignment = new(.5f);
        // No picture is set here. GladiatorLootboxView hands this image out as a lootbox portrait,
        // and SetJackpotLootbox connects the lootbox to it.
        Image chest = prize.transform.AddPlace("Chest", 84, 62).sceneObject.Add(new Image { blocksPointer = true }).Taking(84, 62);

        // Three things share this row: the choice between watching and seeing the result, the
        // refusal, and the rest time. GladiatorView.SetTime keeps exactly one of them active.
        Row buttons = window.AddButtons();
        Row choose = buttons.transform.AddRow(name: "Choose");
        Button watch = choose.transform.AddButton(ButtonKind.Main, "arena/ID_GLADIATOR_WATCH"),
            result = choose.transform.AddButton(ButtonKind.Second, "arena/ID_GLADIATOR_RESULT");
        Button refuse = buttons.transform.AddButton(ButtonKind.Second, "arena/ID_GLADIATOR_REFUSE"),
            collect = prize.transform.AddButton(ButtonKind.Main, "arena/ID_GLADIATOR_COLLECT");
        // Watch and collect are both of the Main kind. Collect gives up being the default button,
        // since it can be on screen together with watch.
        collect.isDefault = false;
        Row rest = buttons.transform.AddRow(name: "Rest");
        rest.transform.AddText(TextStyles.Message, "arena/ID_GLADIATOR_COOLDOWN");
        // The order of the bids matters. Numbers 0 to 2 go into the row of paid stakes and number
        // 3 into the row of the gift, while GladiatorView.Created gives number i the status BET1 +
        // i. Moving a button would make it place another bet.
        GladiatorView view = window.top.Add(
            new GladiatorView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                attackers = attackers,
                defenders = defenders,
                bids = [.. Enumerable.Range(0, 4).Select(i => AddStake(i < 3 ? stakes.transform : gift.transform))],
                betArea = paid.sceneObject,
                betAreaFree = free.sceneObject,
                jar = jar,
                collect = collect,
                jackpotChest = chest.sceneObject.Add(new GladiatorLootboxView { chestImage = chest }),
                buttonsGroup = choose.sceneObject,
                refuse = refuse.sceneObject,
                cooldownGroup = rest.sceneObject,
                cooldownTimer = rest.transform.AddText(TextStyles.Heading, name: "Time").sceneObject.Add(new TextTimerView()),
            }
        );
        // These handlers are methods of the view, so they can be set only now that it exists. The
        // cards of the sides and stakes are linked by the view itself, in Created.
        watch.clicked = view.OnWatchClick;
        result.clicked = view.OnResultClick;
        refuse.clicked = view.OnRefuseClick;
        collect.clicked = view.OnJackpotCollectClick;
        // The chest and the jar's glass lead to the same handler, so both open the same
        // explanation.
        chest.sceneObject.AddClicking(new Button { image = chest, clicked = view.OnChestImageClick });
        jar.glass.Called("arena/ID_GLADIATOR_JACKPOT_ABOUT").clicked = view.OnChestImageClick;
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Makes the panel of one side, which is a button as a whole. The name given to the portraits
    /// is temporary: GladiatorSide.Show replaces it with the hero's id, which the view later reads
    /// when the player asks about him.
    /// </summary>
    private static GladiatorSide AddSide(Transform sides, string name, string frame)
    {
        Image panel = sides.AddSurface("window/panel", name).Taking(height: SideHeight, share: 1);
        Button card = panel.sceneObject.AddClicking(new Button { image = panel });
        // Marks the side that the player has chosen; GladiatorSide.ShowChosen switches it on and
        // off.
        Image ribbon = panel.transform.AddPicture("window/ribbon/ours", name: "Yours");
        ribbon.rectangle.Pin(new(.5f, 1), new(0, 8), new(190, 38));
        ribbon.transform.AddText(TextStyles.OnWood, "arena/ID_GLADIATOR_YOURS", new(.5f)).rectangle.Stretch(26, 4, 26, 2);
        Row team = panel.transform.AddRow(20, "Team");
        team.rectangle.Stretch(8, 0, 8, 40);
        team.alignment = new(.5f, 1);
        ImageMiniAvatarView[] portraits =
        [
            .. Enumerable.Range(0, MostInTeam).Select(_ => team.transform.AddDefender(name, picture: frame)),
        ];
        // The signs are made from the portraits in the same order, so that sign i belongs to
        // portrait i. GladiatorView.Created pairs them by position.
        return panel.sceneObject.Add(
            new GladiatorSide
            {
                card = card,
                yours = ribbon.sceneObject,
                portraits = portraits,
                abouts = [.. portraits.Select(static one => one.transform.AddCornerButton("info", "About").Called("default/ID_HERO_MORE"))],
            }
        );
    }

    private static Column AddStakes(Transform parent, string key)
    {
        // Comes to 98: 58 for the row of stakes, and 40 for the text above it with the spacing.
        Column area = parent.AddColumn(8, "Stakes").Taking(height: StakeHeight + 40);
        area.transform.AddText(TextStyles.Message, key, new(.5f));
        return area;
    }

    private static GladiatorButtonWithPrice AddStake(Transform row)
    {
        Image panel = row.AddSurface("window/panel", "Stake").Taking(148, StakeHeight);
        Row content = panel.transform.AddRow(8, "Content");
        content.rectangle.Stretch(8, 4, 8, 6);
        content.alignment = new(.5f);
        // The gold icon and the empty value are only a start. GladiatorButtonWithPrice.Show
        // replaces both as soon as it gets a bill.
        return panel.sceneObject.Add(
            new GladiatorButtonWithPrice
            {
                card = panel.sceneObject.AddClicking(new Button { image = panel, countsDoubleAsOne = true }),
                icon = content.transform.AddIcon("gold"),
                value = content.transform.AddText(TextStyles.Heading with { Size = 21 }, name: "Value"),
            }
        );
    }

    /// <summary>
    /// Builds the jar from back to front: the back, the coins, the front glass, then the number.
    /// Keep this order, so that the coins lie between the two layers of glass and the number stays
    /// readable on top.
    /// </summary>
    private static JarView AddJar(Transform column)
    {
        const string Sheet = "Metagame/Sprites/arenabacks/";
        RectTransform place = column.AddPlace("Jar", GlassJar.Width, GlassJar.Height);
        // Tells the column how much room the jar takes.
        place.sceneObject.Add(new LayoutItem { width = GlassJar.Width, height = GlassJar.Height });
        AddLayer("jar_back");
        // Covers the whole inside of the jar, however few coins there are. JarView.SetLevel
        // changes only how much of it is filled, counted from the bottom.
        Image coins = place
            .AddPlace("Coins")
            .Pin(new(0, 1), new(GlassJar.Left, -GlassJar.Top), new(GlassJar.Inside, GlassJar.Depth))
            .sceneObject.Add(new Image { fillOrigin = FillOrigin.Bottom });
        coins.Lend(Sheet + "jar_coins");
        Image surface = coins.transform.AddPlace("Surface").sceneObject.Add<Image>();
        // The top row of coins hangs on the bottom left corner of the coins' area. With its pivot
        // halfway up, its middle lies exactly at the height that JarView.SetLevel sets.
        surface.rectangle.Pin(new(0), Vector2.Zero, new(GlassJar.Inside, GlassJar.RowHeight));
        surface.rectangle.pivot = new(0, .5f);
        surface.Lend(Sheet + "jar_surface");
        Image front = AddLayer("jar_front");
        // The front layer covers the whole jar and serves as its button, so it has to catch the
        // pointer.
        front.blocksPointer = true;
        Label number = place.AddText(TextStyles.Label with { Size = 18 }, align: new(.5f), name: "Number");
        number.rectangle.Pin(new(0, 1), new(40, -113), new(88, 38));
        // Nothing is drawn here. GladiatorView.ShowBetEffect takes its position as the goal of the
        // flying stake.
        RectTransform opening = place.AddPlace("Opening", 2, 2).Pin(new(.5f, 1), new(0, -34), new(2));
        return place.sceneObject.Add(
            new JarView
            {
                coins = coins,
                surface = surface.rectangle,
                number = number,
                opening = opening,
                glass = front.sceneObject.AddClicking(new Button { image = front }),
            }
        );

        // Adds a picture stretched over the whole jar. The front and the back therefore fit each
        // other without offsets of their own.
        Image AddLayer(string name)
        {
            Image layer = place.AddPlace(name).sceneObject.Add<Image>();
            layer.rectangle.Stretch();
            layer.Lend(Sheet + name);
            return layer;
        }
    }
}
