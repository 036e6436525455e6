using Pelorin.Gallery;
using Vostrel.Engine.Application;
using Vostrel.Engine.Hosts;

if (args.Length == 0)
{
    Console.Error.WriteLine("Shows every widget in every state: Gallery PICTURE.png [WIDTH]");
    return 1;
}

var width = args.Length > 1 ? int.Parse(args[1]) : 1080;
var host = new HeadlessHost(Platform.ForTests());
WidgetWall.Build(host.Runtime);
host.Step(30);
host.SavePng(args[0], width, width * 16 / 9);
return 0;
