global using Pelorin.Camp.CameraControl;
global using Pelorin.Extensions;
global using Pelorin.Tweens.Utility;
global using Pelorin.UI.Effects;
global using Utility.Ui;
global using Vostrel.Services.Savegame.SupportSession;
global using Vostrel.Services.Savegame.Ui;
