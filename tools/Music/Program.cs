/*
 * Runs one command of the sound tools on a Workshop over the content folder and returns an exit
 * code for scripts: 0 for success, 1 when the check finds a fault, 2 for arguments that fit no
 * command.
 */
using Viruzurive.Common.Content;
using Viruzurive.Music;
using Viruzurive.Music.Checking;

Workshop workshop = new(ContentFolder.Find());
string? name = args.ElementAtOrDefault(1);
switch (args.FirstOrDefault())
{
    case "make":
        workshop.MakeMusic(name);
        workshop.MakeEffects(name);
        workshop.MakePlaces(name);
        return 0;
    case "check":
        return workshop.Check(name) ? 0 : 1;
    // Without a folder this case doesn't match, so the usage text is printed and 2 returned.
    case "pictures" when name is not null:
        workshop.DrawPictures(name);
        return 0;
    case "hear" when args.Length == 3:
        new Listener(args[1], args[2]).Report();
        return 0;
    default:
        Console.WriteLine(
            "tools/sounds make [beginning of a name] | check [beginning of a name] | pictures FOLDER | listen PAGE [SECONDS]"
        );
        return 2;
}
