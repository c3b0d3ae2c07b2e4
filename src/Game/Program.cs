using Brenk;

const string Title = "一壶守山 Teapot Watch";

if (args is ["--help"])
{
    Console.WriteLine("""
        Game                  plays
        Game --check <file>   shows the first picture for a moment, writes it to a file and ends: 0 when there was something to see
        """);
    return 0;
}

try
{
    if (args is ["--check", var picture])
    {
        var check = new Check(picture);
        var code = Desktop.Run(Setup.Options(), Title, 1136, 640, check.Begin);
        return code != 0 ? code : check.Result;
    }

    return Desktop.Run(Setup.Options(Setup.UserFolder), Title, 1136, 640);
}
catch (DirectoryNotFoundException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
