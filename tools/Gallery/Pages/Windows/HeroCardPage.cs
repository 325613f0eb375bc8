using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A portrait with its marks, bars and cards.</summary>
public sealed class HeroCardPage : WindowPage
{
    public override string name => "hero-card";

    protected override void Open(Stage stage, Transform canvas)
    {
        KitWindow window = new("HeroCard", canvas, 760);
        window.AddTitle("samples/ID_HERO");
        window.AddClose(window.top.DestroyNow);
        Row halves = window.content.AddRow(28, "Halves");
        halves.alignment = new(.5f, 1);

        Column left = halves.transform.AddColumn(14, "Left").Taking(width: 190);
        left.fillsAcross = false;
        left.alignment = new(.5f, 1);
        Image bust = left.transform.AddPortrait("epic", 182, 168);
        bust.sprite = stage.world.resources.Load<Sprite>("Atlas/HeroAvatars/zafira");
        bust.transform.parent!.AddStars(3, 5);
        bust.transform.parent!.AddLevel().text = "14";
        left.transform.AddText(TextStyles.RowTitle, "samples/ID_HERO_KIND", new(.5f));
        left.transform.AddText(TextStyles.Quiet, "samples/ID_HERO_STORY", new(.5f), wraps: true);

        Column right = halves.transform.AddColumn(8, "Right").Taking(share: 1);
        AddStat(right, "samples/ID_HEALTH", "health", .82f, "410 / 500");
        AddStat(right, "samples/ID_MOVES", "moves", .6f, "3 / 5");
        AddStat(right, "samples/ID_TO_LEVEL", "accept", .34f, "340 / 1 000");
        for (int i = 1; i <= 3; i++)
        {
            Row spell = right.transform.AddListRow();
            spell.transform.AddPicture("list/icon well").transform.AddIcon(i == 1 ? "range" : i == 2 ? "fire" : "water").rectangle.Pin(new(.5f), Vector2.Zero, new(34));
            Column texts = spell.transform.AddColumn(0).Taking(share: 1);
            texts.transform.AddText(TextStyles.RowTitle, $"samples/ID_SPELL_{i}");
            texts.transform.AddText(TextStyles.Quiet, $"samples/ID_SPELL_{i}_TEXT");
        }
        Row buttons = window.AddButtons();
        buttons.transform.AddButton(ButtonKind.Second, "samples/ID_PROMOTE").interactable = false;
        buttons.transform.AddButton(ButtonKind.Price, "samples/ID_TRAIN");
    }

    private static void AddStat(Column column, string key, string colour, float share, string text)
    {
        Row line = column.transform.AddRow();
        line.transform.AddText(TextStyles.Label, key).Taking(width: 110);
        Bar bar = line.transform.AddBar(colour);
        bar.Taking(share: 1);
        bar.share = share;
        bar.AddBarText().text = text;
    }
}
