using SkiaSharp;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Tools.Sheets;

// Sheets lineup FILE.png [HEIGHT] [NAME...]   fighters from both sides, at their ready
// Sheets clips FILE.png NAME [HEIGHT [MOVEMENT]]         all movements of one, in phases
// Sheets stage FILE.png [SECONDS]             as the engine draws them, with what it costs
FighterBook book = new(ContentFolder.Find());
switch (args)
{
    case ["lineup", var file, .. var rest]:
        int height = rest.Length > 0 && int.TryParse(rest[0], out int given) ? given : 220;
        string[] names = [.. rest.Where(word => !int.TryParse(word, out _))];
        Save(Lineup.Draw([.. (names.Length > 0 ? names : book.Names).Select(book.Read)], height), file);
        return 0;
    case ["clips", var file, var name, .. var size]:
        Save(ClipSheet.Draw(book.Read(name), size is [var pixels, ..] ? int.Parse(pixels) : 123, size is [_, var only] ? only : null), file);
        return 0;
    case ["stage", var file, .. var moment]:
        StageShow.Save([.. book.Names.Select(book.Read)], moment is [var seconds] ? float.Parse(seconds) : .3f, file);
        return 0;
    default:
        Console.Error.WriteLine("Sheets lineup FILE.png [HEIGHT] [NAME...]\nSheets clips FILE.png NAME [HEIGHT [MOVEMENT]]\nSheets stage FILE.png [SECONDS]");
        return 1;
}

static void Save(SKBitmap picture, string file)
{
    using (picture)
    using (FileStream stream = File.Create(file)) picture.Encode(stream, SKEncodedImageFormat.Png, 100);
}
