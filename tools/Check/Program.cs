/*
 * Runs the checks on the content folder and prints remarks, faults and a summary; the exit code is
 * 0 without faults, 1 with faults or when finding the folder fails, and 2 when an argument is
 * given.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Tools.Check;

if (args.Length > 0)
{
    Console.Error.WriteLine($"'{args[0]}' means nothing here: the check takes no options.");
    return 2;
}

ContentReport report;
try
{
    report = new(ContentFolder.Find());
}
catch (ContentException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
Checks.Run(report);
foreach (string remark in report.Remarks)
    Console.WriteLine(remark);
foreach (ContentFault fault in report.Faults)
    Console.WriteLine(fault);
string found = report.Faults.Count switch
{
    0 => "no faults",
    1 => "1 fault",
    int total => $"{total} faults",
};
Console.WriteLine($"Checked {report.Summary}: {found}.");
return report.Faults.Count == 0 ? 0 : 1;
