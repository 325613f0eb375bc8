using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Duels.History;

internal sealed class PvpHistoryTemplate : ViewTemplate<PvpHistoryView>
{
    private const int Rows = 10,
        Heroes = 3;
    private const float Wide = 860,
        High = 600,
        Portrait = 44,
        Face = 38,
        Sign = 40,
        Words = 140;

    private static readonly Vector4 won = new(.18f, .49f, .2f, 1),
        lost = new(.7f, .15f, .12f, 1);

    public override string path => "Metagame/UI/Widgets/PvpHistoryWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpHistoryWidget", parent, Wide, mostHeight: High);
        window.AddTitle("pvp/ID_HISTORY_TITLE");
        window.column.margins = window.column.margins with { Top = 104 };
        PvpBattlesTab attacks = AddPage(window.content, "Attacks", "pvp/ID_HISTORY_NO_ATTACKS"),
            defends = AddPage(window.content, "Defends", "pvp/ID_HISTORY_NO_DEFENDS");
        defends.sceneObject.active = false;
        Row tabs = window.content.AddRow(4, "Tabs").Free();
        tabs.rectangle.Pin(new(0, 1), new(54, -64), new(600, 42));
        tabs.alignment = new(0, 0);
        ToggleGroup group = new();
        tabs.transform.AddTab("pvp/ID_HISTORY_ATTACKS", group, () => Open(attacks, defends), isOpen: true);
        tabs.transform.AddTab("pvp/ID_HISTORY_DEFENDS", group, () => Open(defends, attacks));
        PvpHistoryView view = window.top.Add(
            new PvpHistoryView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                attacksTab = attacks,
                defendsTab = defends,
            }
        );
        window.AddClose(view.Close);
        return window.top;

        static void Open(PvpBattlesTab opened, PvpBattlesTab closed) =>
            (opened.sceneObject.active, closed.sceneObject.active) = (true, false);
    }

    private static PvpBattlesTab AddPage(Transform window, string name, string emptyKey)
    {
        CustomScrollRect list = window.AddList(name: name).Fitting(least: Words);
        PvpBattleItem[] items = [.. Enumerable.Range(0, Rows).Select(_ => AddRow(list.content))];
        Label none = list.transform.AddText(TextStyles.Body, emptyKey, new(.5f), name: "None");
        none.rectangle.Stretch(20, 20, 20, 20);
        return list.sceneObject.Add(new PvpBattlesTab { battleItems = items, noBattlesLabel = none.sceneObject });
    }

    private static PvpBattleItem AddRow(Transform list)
    {
        Row row = list.AddListRow(60, "Battle");
        RectTransform end = row.transform.AddPlace("End", 34, 34);
        end.sceneObject.Add(new LayoutItem { width = 34, height = 34 });
        Image victory = end.AddIcon("tick", name: "Won"),
            defeat = end.AddIcon("cross", name: "Lost");
        foreach (Image icon in (Image[])[victory, defeat])
            icon.rectangle.Pin(new(.5f), Vector2.Zero, icon.rectangle.sizeDelta);
        Column town = row.transform.AddColumn(0, "Town").Taking(share: 1);
        Label name = town.transform.AddText(TextStyles.RowTitle, name: "Name"),
            rank = town.transform.AddText(TextStyles.Quiet, "pvp/ID_HISTORY_RANK", name: "Place");
        ImageMiniAvatarView[] heroes = [.. Enumerable.Range(1, Heroes).Select(i => AddHero(row.transform, $"Hero{i}"))];
        RectTransform bonus = row.transform.AddPlace("Bonus", Sign + 16, Sign);
        bonus.sceneObject.Add(new LayoutItem { width = Sign + 16, height = Sign });
        bonus.sceneObject.Add<TouchArea>();
        DefendersBonusSign sign = bonus.AddBonusSign(Sign);
        sign.sceneObject.rectangle.Pin(new(.5f), Vector2.Zero, new(Sign));
        Row glory = row.transform.AddRow(4, "Glory").Taking(width: 78, height: 30);
        glory.alignment = new(1, .5f);
        Label points = glory.transform.AddText(TextStyles.RowTitle, align: new(1, .5f), name: "Points");
        glory.transform.AddIcon("glory", "/small");
        Label time = row.transform.AddText(TextStyles.Quiet, align: new(1, .5f), name: "Time").Taking(width: 92);
        return row.sceneObject.Add(
            new PvpBattleItem
            {
                cityNameLabel = name,
                opponentRankLabel = rank.Get<LocalizedText>(),
                victoryIcon = victory.sceneObject,
                loseIcon = defeat.sceneObject,
                victoryGloryPointsColor = won,
                loseGloryPointsColor = lost,
                gloryPointsLabel = points,
                battleTimeLabel = time,
                heroes = heroes,
                defendersBonus = bonus.sceneObject.Add(
                    new DefendersBonusIconView
                    {
                        sign = sign,
                        tooltipAlign = new(.5f, 1),
                        tooltipPivot = new(.5f, 0),
                        tooltipOffset = new(0, 6),
                    }
                ),
            }
        );
    }

    private static ImageMiniAvatarView AddHero(Transform row, string name)
    {
        Image frame = row.AddPicture("portrait/theirs/small", Portrait, Portrait, name).Taking(width: Portrait, height: Portrait);
        frame.blocksPointer = true;
        Image face = frame.transform.AddPlace("Face").sceneObject.Add<Image>();
        face.rectangle.Pin(new(.5f), new(0, 1), new(Face));
        return frame.sceneObject.Add(new ImageMiniAvatarView { heroAvatar = face });
    }
}
